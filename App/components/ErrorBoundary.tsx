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

/** Reports errors of a card, row or screen, and keeps them from taking down the rest of the app. */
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
