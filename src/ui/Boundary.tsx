import { Component, type ReactNode } from 'react'
import { crashReportErrorIds } from '@/core/reports/crashReportErrorIds'
import { reportFailure } from '@/core/reports/reportFailure'

type BoundaryProps = {
  /** What a report calls it. */
  name?: string
  /** A function may also fail itself, where an element's inputs are looked up by its owner. */
  children: ReactNode | (() => ReactNode)
  /** Says in its place that it is missing; as a rule a page does without. */
  renderFailure?: (retry: () => void) => ReactNode
  onFailure?: () => void
}

type BoundaryState = { hasFailed: boolean }

/**
 * What can't be drawn is reported and left out, and all around it stands. It gets another chance
 * whenever its owner draws it anew. In forms and payments nobody may act on half a page: they fail as a
 * whole.
 */
export class Boundary extends Component<BoundaryProps, BoundaryState> {
  override state = { hasFailed: false }
  private isReported = false

  static getDerivedStateFromError(): BoundaryState {
    return { hasFailed: true }
  }

  private readonly retry = () => this.setState({ hasFailed: false })

  override componentDidCatch(error: unknown) {
    const { name = 'A piece of a page', onFailure } = this.props
    if (!this.isReported) {
      reportFailure(crashReportErrorIds.SCREEN_ERROR, `${name} could not be drawn`, error)
    }
    this.isReported = true
    onFailure?.()
  }

  override componentDidUpdate(before: BoundaryProps, { hasFailed }: BoundaryState) {
    // The drawing that has just failed is no reason for another one.
    if (hasFailed && this.state.hasFailed && before.children !== this.props.children) this.retry()
  }

  override render() {
    const { children, renderFailure } = this.props
    if (this.state.hasFailed) return renderFailure?.(this.retry)
    return typeof children === 'function' ? <Drawn draw={children} /> : children
  }
}

const Drawn = ({ draw }: { draw: () => ReactNode }) => draw()
