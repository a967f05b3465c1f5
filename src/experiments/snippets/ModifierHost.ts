import { Component, type ReactElement, type ReactNode } from 'react';
import { jsx } from 'react/jsx-runtime';
import { logger, type Modifier } from './registry';

/**
 * Renders one element as the modifiers change it, the first one innermost. Written without JSX: elements that are made
 * here must not be changed in their turn.
 */
export function ModifierHost({ components, children }: { components: readonly Modifier[]; children: ReactElement }) {
  return components.reduce(
    (element, modifier) => jsx(ModifierGuard, { modifier, children: element }, undefined),
    children,
  );
}

interface GuardProps {
  modifier: Modifier;
  children: ReactElement;
}

/** Leaves out a modifier that fails. When the element itself was at fault, it fails again and is passed on. */
class ModifierGuard extends Component<GuardProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown): void {
    logger.error('Component Modifier Error:', this.props.modifier.__snippet_key, error);
  }

  override render(): ReactNode {
    const { modifier, children } = this.props;
    return this.state.hasFailed ? children : jsx(modifier, { children });
  }
}
