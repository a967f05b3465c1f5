import { memo, type ReactNode, useContext } from 'react';
import { ScreenInFront } from '@/core/forms/screenInFront';

/** Renders its content anew only while the screen around it is in front: for long content that data changes below others. */
export const WhileInFront = ({ children }: { children: ReactNode }) => (
  <Held isInFront={useContext(ScreenInFront)}>{children}</Held>
);

const Held = memo(
  ({ children }: { isInFront: boolean; children: ReactNode }) => children,
  (held, next) => !next.isInFront || held.children === next.children,
);
Held.displayName = 'Held';
