import { Component, type ReactNode } from 'react';
import { crashReports } from '@/platform/crashReports';

type Props = {
  children: ReactNode;
  /** Rendered instead of the children after an error. */
  instead?: ReactNode;
  /**
   * Identifies the content. If it changes after an error, for example in a recycled list cell, the children are
   * rendered again.
   */
  of?: unknown;
};

type State = { failed: boolean; of?: unknown };

/**
 * Catches and reports render errors of its children, so that a faulty card, row or screen can't take down the whole
 * app.
 */
export class ErrorBoundary extends Component<Props, State> {
  static getDerivedStateFromError = () => ({ failed: true });
  static getDerivedStateFromProps = ({ of }: Props, state: State) => (of === state.of ? null : { failed: false, of });
  state: State = { failed: false, of: this.props.of };

  componentDidCatch(error: unknown) {
    crashReports.record(error);
  }

  render() {
    return this.state.failed ? this.props.instead : this.props.children;
  }
}
