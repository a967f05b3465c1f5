import { createContext, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';

/** What experiments change on the route in front. They fill this record; without them every screen is as it was built. */
export const variations = {
  /** Counts the changes, so that screens learn under which of them they were rendered. */
  version: 0,
  /** Whether a route has the variations that are in force now. */
  fit: (_routeName: string): boolean => true,
  /** Puts the variations of a route in force. */
  apply: (_routeName: string): void => undefined,
};

/** The version under which the screen around a component was rendered. Another one is in force while it is covered. */
export const ScreenVersion = createContext<number | undefined>(undefined);

/**
 * The version under which the screen of a route is to be rendered: none before the variations of its route are in force.
 * Back in front, a screen is rendered anew when others were in force meanwhile.
 */
export const useRouteVariations = (
  routeName: string,
  onWillFocus: (listener: () => void) => () => void,
): number | undefined => {
  const [version, setVersion] = useState(() => (variations.fit(routeName) ? variations.version : undefined));
  const comesToFront = useEffectEvent(() => {
    variations.apply(routeName);
    setVersion(variations.version);
  });
  // eslint-disable-next-line react-hooks/set-state-in-effect -- the second render comes before anything is painted
  useLayoutEffect(() => comesToFront(), []);
  useEffect(() => onWillFocus(() => comesToFront()), [onWillFocus]);
  return version;
};
