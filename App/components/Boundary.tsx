import { Component, type ReactNode } from 'react';
import { crashReports } from '@/platform/crashReports';

type Props = {
  children: ReactNode;
  /** What stands there then. */
  instead?: ReactNode;
};

/** What cannot be drawn ends alone: a card or a row leaves a gap, a screen a way home. */
export class Boundary extends Component<Props, { failed: boolean }> {
  static getDerivedStateFromError = () => ({ failed: true });
  state = { failed: false };

  componentDidCatch(error: unknown) {
    crashReports.record(error);
  }

  render() {
    return this.state.failed ? this.props.instead : this.props.children;
  }
}
