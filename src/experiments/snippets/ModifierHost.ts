import { cloneElement, Component, type ReactElement, type ReactNode, useContext, useState } from 'react';
import { jsx } from 'react/jsx-runtime';
import { EMPTY_LIST } from '@/core/util/empty';
import { ScreenVersion, variations } from '@/navigation/routeVariations';
import { logger, type Modifier, modifiersOf } from './registry';

type Props = Readonly<Record<string, unknown>>;

/**
 * Renders one element as the modifiers change it, the first one innermost. It has the properties of the element: a
 * component around it may read and replace them, as forms and lists do. Written without JSX: elements that are made here
 * must not be changed in their turn.
 */
export function ModifierHost({ __element, ...props }: { __element: ReactElement<Props> }): ReactNode {
  return useModifiers(__element).reduce<ReactElement<Props>>(changedBy, cloneElement(__element, props));
}

/**
 * A covered screen keeps its modifiers while those of another route are in force. Without them its elements would begin
 * anew, and a list would be at its top when the shopper comes back.
 */
const useModifiers = ({ type }: ReactElement): readonly Modifier[] => {
  const version = useContext(ScreenVersion);
  const isCovered = version !== undefined && version !== variations.version;
  const inForce = modifiersOf(type);
  const [held, hold] = useState(isCovered ? EMPTY_LIST : inForce);
  if (isCovered || held === inForce) return held;
  hold(inForce);
  return inForce;
};

/** It has the properties of the element, so that the next modifier can read and replace them like the first. */
const changedBy = (element: ReactElement<Props>, modifier: Modifier) => {
  const props = { ...element.props, __change: { element, modifier } };
  return jsx(Changed, props, element.key ?? undefined) as ReactElement<Props>;
};

interface Change {
  element: ReactElement<Props>;
  modifier: Modifier;
}

const Changed = ({ __change: { element, modifier }, ...props }: { __change: Change }) =>
  jsx(ModifierGuard, { modifier, children: cloneElement(element, props) });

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
