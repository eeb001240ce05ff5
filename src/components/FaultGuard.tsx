import {Component, type ReactNode} from 'react';
import {reportFault} from '#/platform/device/errors';

type Props = {
  children: ReactNode;
  /** Drawn in place of what has failed; `retry` draws that anew. */
  instead?: (retry: () => void) => ReactNode;
  onFault?: () => void;
};

/** A fault while the children are drawn is reported, and takes nothing but them from the user. */
export class FaultGuard extends Component<Props, {hasFailed: boolean}> {
  state = {hasFailed: false};
  static getDerivedStateFromError = () => ({hasFailed: true});

  componentDidCatch(error: unknown) {
    reportFault(error);
    this.props.onFault?.();
  }

  retry = () => this.setState({hasFailed: false});

  render() {
    const {children, instead} = this.props;
    return this.state.hasFailed ? instead?.(this.retry) : children;
  }
}
