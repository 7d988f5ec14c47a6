import { Component, type ReactNode } from 'react';
import { crashReports } from '@/platform/crashReports';

type Props = {
  children: ReactNode;
  /** Shown in place of content that failed. */
  instead?: ReactNode;
  /** What the content shows: when it changes, as in a list that reuses its cells, it is drawn again after an error. */
  of?: unknown;
};

type State = { failed: boolean; of?: unknown };

/** Keeps an error in one card, row or screen from taking the others down. */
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
