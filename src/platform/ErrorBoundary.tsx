import { Component, type ReactNode } from 'react';
import { crashReports } from './crashReports';

interface Props {
  children: ReactNode;
  /** What the children show: another one is rendered although the one before it has failed. */
  subject?: unknown;
  /** Stands in for the children once one of them has thrown while rendering; nothing does without it. */
  fallback?: (retry: () => void) => ReactNode;
  /** `retry` mounts the children anew. */
  onError?: (reason: unknown, retry: () => void) => void;
}

/** Without one around it, an error in a single component leaves the whole app blank. */
export class ErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  private readonly retry = () => this.setState({ hasFailed: false });

  override componentDidCatch(reason: unknown) {
    crashReports.report(reason);
    this.props.onError?.(reason, this.retry);
  }

  override componentDidUpdate({ subject }: Props) {
    if (this.state.hasFailed && subject !== this.props.subject) this.retry();
  }

  override render() {
    return this.state.hasFailed ? this.props.fallback?.(this.retry) : this.props.children;
  }
}
