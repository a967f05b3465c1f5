/** Runs in the page: names what somebody could not read or press there. It scrolls as far as a finger could. */
export const layoutFaults = async (): Promise<string[]> => {
  const touchable =
    'a, button, input, select, textarea, [role=button], [role=link], [role=radio], [role=checkbox], [role=tab]';
  /** Targets may reach beyond what is rendered. Only React knows how far. */
  const hitSlopOf = (box: Element): number => {
    const key = Object.keys(box).find((name) => name.startsWith('__reactFiber'));
    for (let fiber = key && Reflect.get(box, key), level = 0; fiber && level < 8; fiber = fiber.return, level += 1) {
      const slop = fiber.memoizedProps?.hitSlop;
      if (slop) return typeof slop === 'number' ? slop : Math.min(...Object.values<number>(slop));
    }
    return 0;
  };
  const ownText = (box: Element) =>
    Array.from(box.childNodes, (node) => (node.nodeType === Node.TEXT_NODE ? node.textContent : ''))
      .join('')
      .trim();
  const scrolls = (box: Element, axis: 'X' | 'Y') => /auto|scroll/.test(getComputedStyle(box)[`overflow${axis}`]);
  const around = (box: Element): Element[] =>
    box.parentElement ? [box.parentElement, ...around(box.parentElement)] : [];
  const isSeen = (box: Element) => box.checkVisibility({ opacityProperty: true, visibilityProperty: true });

  const isCovered = (box: Element, x: number, y: number) => {
    // Touches pass through it to what lies behind.
    if (getComputedStyle(box).pointerEvents === 'none') return false;
    let front = document.elementFromPoint(x, y);
    // A message goes by itself.
    if (!front || box.contains(front) || front.closest('[role=alert]')) return false;
    for (; front && !front.contains(box); front = front.parentElement) {
      const [, alpha = '1'] = /rgba\(.*, ([\d.]+)\)/.exec(getComputedStyle(front).backgroundColor) ?? [];
      if (Number(alpha) > 0.1) return true;
    }
    return false;
  };

  const faultOf = (box: Element): string | undefined => {
    if (ownText(box) && getComputedStyle(box).overflowX === 'hidden' && box.scrollWidth > box.clientWidth + 1)
      return 'is cut off';
    const { left, right, top, bottom, width, height } = box.getBoundingClientRect();
    const target = Math.min(width, height) + 2 * hitSlopOf(box);
    // Links within a sentence are as high as its lines.
    if (box.matches(touchable) && target < 40 && getComputedStyle(box).display !== 'inline')
      return `is ${Math.round(target)} small for a finger`;
    const isWide = width > innerWidth && around(box).some((frame) => scrolls(frame, 'X'));
    const isHigh = height > innerHeight && around(box).some((frame) => scrolls(frame, 'Y'));
    if (!isWide && (left < -1 || right > innerWidth + 1)) return 'stands outside the window';
    if (!isHigh && (top < -1 || bottom > innerHeight + 1)) return 'stands outside the window';
    const places = [0.5, 0.1, 0.9].map((share) => left + width * share);
    return places.every((x) => isCovered(box, x, top + height / 2)) ? 'lies under something' : undefined;
  };

  const bringIntoReach = (box: Element) => {
    for (const frame of around(box)) {
      const [inner, outer] = [box.getBoundingClientRect(), frame.getBoundingClientRect()];
      if (scrolls(frame, 'Y')) frame.scrollTop += inner.top + inner.height / 2 - outer.top - outer.height / 2;
      if (scrolls(frame, 'X')) frame.scrollLeft += inner.left + inner.width / 2 - outer.left - outer.width / 2;
    }
  };

  const root = Array.from(document.querySelectorAll('[aria-modal=true]')).filter(isSeen).at(-1) ?? document.body;
  const boxes = Array.from(root.querySelectorAll('*')).filter(
    (box) =>
      (ownText(box) || box.matches(touchable)) &&
      !box.closest('[aria-hidden=true], [aria-disabled=true], [inert], script, style, noscript') &&
      isSeen(box),
  );
  await document.fonts.ready;
  const loadedFonts = new Set<string>();
  document.fonts.forEach(({ family, status }) => status === 'loaded' && loadedFonts.add(family));
  const isEmptyIcon = (box: Element) =>
    /^[\ue000-\uf8ff\u{f0000}-\u{ffffd}]/u.test(ownText(box)) && !loadedFonts.has(getComputedStyle(box).fontFamily);
  const icons = Array.from(root.querySelectorAll('*')).filter((box) => isSeen(box) && isEmptyIcon(box));
  // What is wrong at first may only have to be scrolled.
  const faults = boxes.filter(faultOf).flatMap((box) => {
    bringIntoReach(box);
    const fault = isSeen(box) && faultOf(box);
    return fault ? `"${box.getAttribute('aria-label') ?? box.textContent}" ${fault}` : [];
  });
  return icons.length > 0 ? [...faults, `${icons.length} icons have no font`] : faults;
};
