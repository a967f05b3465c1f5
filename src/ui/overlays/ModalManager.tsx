import { isValidElement, useEffect, useRef } from 'react';
import type { FlatListProps } from 'react-native';
import { storeHolder } from '@/core/store/storeHolder';
import { type Theme, themeOf } from '@/core/theme/app.theme';
import { isRecord } from '@/core/util/isRecord';
import { type OverlayElement, overlayHost } from '@/platform/overlayHost';
import { ThemeProvider } from '../theme';
import { Sheet, type SheetHandle, type SheetProps } from './Sheet';
import { StoreAround } from './StoreAround';

interface ModalProps<Item = unknown> extends Omit<SheetProps<Item>, 'ref'> {
  id?: string;
  /** Id of the theme, by default that of the app. It stays the same while the sheet is open. */
  theme?: string;
}

interface ModalChanges<Item> extends Omit<ModalProps<Item>, 'flatListProps'> {
  flatListProps?: Partial<FlatListProps<Item>>;
}

/** Without a label, a screen reader says nothing but "dialog". */
type Labelled<Props> = Props & { 'aria-label': string };

type Done = () => void;

/** The one bottom sheet, above every screen. Until it is gone, requests for another one are dropped. */
export const ModalManager = {
  show: <Item,>(properties: Labelled<ModalProps<Item>>, done?: Done): void => put({ id: 'Modal', ...properties }, done),

  /** The title tells screen readers what the sheet is. */
  add: <Item,>(title: string, options?: ModalProps<Item>, done?: Done): void =>
    put({ 'aria-label': title, ...options }, done),

  /** Closes the sheet, then calls `done`. One that has been told to close already is left alone. */
  dismiss: (done?: Done): void => {
    if (shown) shown.close(done);
    else done?.();
  },

  /** Changes the properties of the open sheet. Lists are merged row by row: a longer one lengthens what is shown. */
  update: <Item,>(properties: ModalChanges<Item>): void => shown?.update(properties),

  get: (): { current?: OverlayElement } => ({ current: shown?.element }),
};

interface Shown {
  readonly element: OverlayElement;
  close(done?: Done): void;
  update(properties: object): void;
}

let shown: Shown | undefined;

const put = <Item,>(given: ModalProps<Item>, done?: Done) => {
  if (shown) {
    done?.();
    return;
  }
  const theme = themeOf(given.theme ?? storeHolder.store?.getState().transition.theme);
  let properties = given;
  let sheet: SheetHandle | undefined;
  let isClosing = false;
  let isGone = false;
  let whenGone: Done | undefined;

  const remove = () => {
    if (isGone) return;
    isGone = true;
    element.destroy(() => {
      shown = undefined;
      properties.onClosed?.();
      whenGone?.();
    });
  };

  const render = () => (
    <StoreAround>
      <ModalWrapper
        {...properties}
        theme={theme}
        modal={(handle) => {
          sheet = handle;
        }}
        onClosed={remove}
      />
    </StoreAround>
  );

  const element = overlayHost.create(render(), done);
  shown = {
    element,
    close: (then) => {
      if (isClosing) return;
      isClosing = true;
      whenGone = then;
      if (sheet) sheet.close();
      else remove();
    },
    update: (partial) => {
      // Screens hand on new rows whichever sheet is open. One that shows no list has no use for them.
      const next = merged(properties, given.flatListProps ? partial : { ...partial, flatListProps: undefined });
      if (next === properties) return;
      properties = next;
      element.update(render());
    },
  };
};

interface ModalWrapperProps<Item> extends Omit<ModalProps<Item>, 'theme'> {
  theme: Theme;
  /** Gets the sheet once it has begun to open. */
  modal: (sheet: SheetHandle) => void;
}

export const ModalWrapper = <Item,>({ theme, modal, id: _id, ...rest }: ModalWrapperProps<Item>) => {
  const sheet = useRef<SheetHandle>(null);
  const register = useRef(modal);
  useEffect(() => {
    if (!sheet.current) return;
    sheet.current.open();
    register.current(sheet.current);
  }, []);
  return (
    <ThemeProvider theme={theme}>
      <Sheet {...rest} ref={sheet} />
    </ThemeProvider>
  );
};

/**
 * Lays a value over another, records member by member and lists row by row, without changing either. What stays as it was
 * comes back as the same object.
 */
function merged<Held>(held: Held, given: unknown): Held;
function merged(held: unknown, given: unknown): unknown {
  if (held === given) return held;
  if (Array.isArray(held) && Array.isArray(given)) {
    const rows = given.map((row, place) => merged(held[place], row));
    const isSame = rows.every((row, place) => row === held[place]);
    return isSame ? held : [...rows, ...held.slice(rows.length)];
  }
  if (!isRecord(held) || !isRecord(given) || isValidElement(given)) return given;
  const members = Object.entries(given).map(([name, value]) => [name, merged(held[name], value)] as const);
  const isSame = members.every(([name, value]) => value === held[name]);
  return isSame ? held : { ...held, ...Object.fromEntries(members) };
}
