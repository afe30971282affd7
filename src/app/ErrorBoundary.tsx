import { Component, type ReactNode } from 'react';
import { PixelButton } from '../components/PixelButton';
import { canReload } from '../platform/restart';
import { Failure } from './Failure';
import { forgetFailures } from './loadOnce';

interface Props {
  children: ReactNode;
  onLeave?: () => void;
}

/** Without it, one error while rendering would empty the whole app. */
export class ErrorBoundary extends Component<Props, { failed: boolean }> {
  state = { failed: false };
  tries = 0;

  static getDerivedStateFromError() {
    return { failed: true };
  }

  /** A script that didn't come may come now. Where that doesn't help, a reload may. */
  openAgain = () => {
    forgetFailures();
    if (this.tries++ < 2 || !canReload()) this.setState({ failed: false });
    else location.reload();
  };

  render() {
    const { children, onLeave } = this.props;
    if (!this.state.failed) return children;
    return (
      <Failure onTryAgain={this.openAgain}>
        {onLeave && <PixelButton label="返回" type="secondary" onTap={onLeave} />}
      </Failure>
    );
  }
}
