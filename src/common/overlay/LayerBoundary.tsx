import { Component, type ReactNode } from 'react';
import { textNow } from '#/locales/text';
import { discard, type Layer } from './show';
import { toast } from './toast';

/** Removes a layer that fails to render, so that the app below it stays usable. */
export class LayerBoundary extends Component<{ layer: Layer; children: ReactNode }, { failed: boolean }> {
  state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  componentDidCatch() {
    const { layer } = this.props;
    discard(layer);
    // Reporting a failed toast with another toast could loop.
    if (layer.slot !== 'toast') toast(textNow('request_wrong'));
  }

  render() {
    return this.state.failed ? null : this.props.children;
  }
}
