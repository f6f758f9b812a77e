import { Component, type ReactNode } from 'react';
import { repairLists } from '#/core/home/refresh';
import { Notice } from './Notice';

type Props = { hasHeader: boolean; children: ReactNode };

/** A screen that fails takes only itself along. */
export class ScreenBoundary extends Component<Props, { failed: boolean }> {
  state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  componentDidCatch() {
    if (repairLists()) this.setState({ failed: false });
  }

  render() {
    const { hasHeader, children } = this.props;
    return this.state.failed ? <Notice says="loadFailed" hasHeader={hasHeader} retry={() => this.setState({ failed: false })} /> : children;
  }
}
