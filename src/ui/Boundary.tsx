import { Component, type ReactNode } from 'react'
import { crashReportErrorIds } from '@/core/reports/crashReportErrorIds'
import { reportFailure } from '@/core/reports/reportFailure'

type BoundaryProps = {
  /** The name in crash reports. */
  name?: string
  /** Use a function for content that may fail while it is being created. */
  children: ReactNode | (() => ReactNode)
  /** Shown in place of the failed part. By default the page simply leaves it out. */
  renderFailure?: (retry: () => void) => ReactNode
  onFailure?: () => void
}

type BoundaryState = { hasFailed: boolean }

/**
 * Leaves out a part that fails in rendering, and tries again when its parent renders. Not for parts of forms
 * and payments, which must not be used incomplete: those fail as a whole.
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
    // An update that only comes from the failure itself is no reason to try again.
    if (hasFailed && this.state.hasFailed && before.children !== this.props.children) this.retry()
  }

  override render() {
    const { children, renderFailure } = this.props
    if (this.state.hasFailed) return renderFailure?.(this.retry)
    return typeof children === 'function' ? <Drawn draw={children} /> : children
  }
}

const Drawn = ({ draw }: { draw: () => ReactNode }) => draw()
