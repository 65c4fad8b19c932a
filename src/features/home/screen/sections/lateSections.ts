import { lazyPart } from '@/ui/lazyScreen'

const load = () => import('./LowerSections')

export const AllMallsSections = lazyPart(load, 'AllMallsSections')
export const MallSections = lazyPart(load, 'MallSections')
