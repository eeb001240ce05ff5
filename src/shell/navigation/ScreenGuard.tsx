import {Component, type ReactNode} from 'react';
import {NoInternet} from '#/components/loaders/NoInternet';
import {errorHandler} from '../errorHandler';

type Props = {children: ReactNode};

/** A fault while a screen is drawn takes that screen alone from the user, who may have it drawn anew. */
class ScreenGuard extends Component<Props, {hasFailed: boolean}> {
  state = {hasFailed: false};
  static getDerivedStateFromError = () => ({hasFailed: true});

  componentDidCatch(error: unknown) {
    void errorHandler(error, true);
  }

  render() {
    if (!this.state.hasFailed) return this.props.children;
    return <NoInternet errorType="fault" onReload={() => this.setState({hasFailed: false})} />;
  }
}

export const guarded = ({children}: Props) => <ScreenGuard>{children}</ScreenGuard>;
