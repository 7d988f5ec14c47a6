import { Component, type ReactNode } from 'react';
import { crashReports } from '@/platform/crashReports';

type Props = {
  children: ReactNode;
  /** What stands there then. */
  instead?: ReactNode;
  /** What is drawn: a list hands its cells on, and the next ad is tried anew. */
  of?: unknown;
};

type State = { failed: boolean; of?: unknown };

/** What cannot be drawn ends alone: a card or a row leaves a gap, a screen a way home. */
export class Boundary extends Component<Props, State> {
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
