import { Component, type ReactNode } from 'react';
import { crashReports } from '@/platform/crashReports';

type Props = {
  children: ReactNode;
  /** Rendered instead of the children after an error. */
  fallback?: ReactNode;
  /**
   * Identifies the content. If it changes after an error, for example in a recycled list cell, the children are
   * rendered again.
   */
  resetKey?: unknown;
};

type State = { hasFailed: boolean; resetKey?: unknown };

/**
 * Catches and reports render errors of its children, so that a faulty card, row or screen can't take down the whole
 * app.
 */
export class ErrorBoundary extends Component<Props, State> {
  static getDerivedStateFromError = () => ({ hasFailed: true });
  static getDerivedStateFromProps = ({ resetKey }: Props, state: State) =>
    resetKey === state.resetKey ? null : { hasFailed: false, resetKey };
  state: State = { hasFailed: false, resetKey: this.props.resetKey };

  componentDidCatch(error: unknown) {
    crashReports.record(error);
  }

  render() {
    return this.state.hasFailed ? this.props.fallback : this.props.children;
  }
}
