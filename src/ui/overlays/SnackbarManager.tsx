import { createRef } from 'react';
import { COLOR } from '@/core/theme/palette';
import { isRecord } from '@/core/util/isRecord';
import { type OverlayElement, overlayHost } from '@/platform/overlayHost';
import { type SnackbarHandle, type SnackbarProps, SnackbarView } from './SnackbarView';

type SnackbarOptions = Omit<SnackbarProps, 'title' | 'ref' | 'onSwipe'>;

interface Entry extends SnackbarOptions {
  readonly title: string;
}

type Done = () => void;

let current: OverlayElement | undefined;
let view = createRef<SnackbarHandle>();
let queue: readonly Entry[] = [];
/** Callbacks for when the message on screen is gone; none while nobody has dismissed it. */
let waiting: Done[] | undefined;

/** Short messages above every screen, one at a time. Each goes after its time, or when it is dismissed. */
export const SnackbarManager = {
  /** Colours for messages, to be given as `backgroundColor`. */
  ERROR: COLOR.red500,
  WARNING: COLOR.ardenza.colorArdenzaOrange,
  SUCCESS: COLOR.green500,

  /** Shows a message after those that wait already. */
  add: (title: string, options?: SnackbarOptions, done?: Done): void => {
    const entry = { title, ...options };
    if (!current) {
      put(entry);
    } else {
      queue = [...queue, entry];
    }
    done?.();
  },

  /** Shows a message at once, in place of the one on screen. */
  show: (title: string, options?: SnackbarOptions | string, done?: Done): void => {
    const entry = { title, ...(isRecord(options) ? options : { options }) };
    if (current) {
      queue = [entry, ...queue];
      SnackbarManager.dismiss();
    } else {
      put(entry);
    }
    done?.();
  },

  /** Takes the message from the screen and shows the next one. */
  dismiss: (done?: Done): void => {
    const leaving = current;
    if (!leaving) {
      done?.();
      return;
    }
    const isLeaving = waiting !== undefined;
    waiting = [...(waiting ?? []), ...(done ? [done] : [])];
    if (isLeaving) return;
    const destroy = () => leaving.destroy(moveOn);
    if (view.current) view.current.hide(destroy);
    else destroy();
  },

  get: (): { current?: OverlayElement; queue: readonly SnackbarOptions[] } => ({ current, queue }),
};

const put = (entry: Entry) => {
  view = createRef();
  current = overlayHost.create(
    <SnackbarView
      {...entry}
      ref={view}
      onAutoDismiss={entry.onAutoDismiss ?? SnackbarManager.dismiss}
      onSwipe={SnackbarManager.dismiss}
    />,
  );
};

const moveOn = () => {
  const [next, ...others] = queue;
  const told = waiting ?? [];
  current = undefined;
  waiting = undefined;
  queue = others;
  if (next) put(next);
  told.forEach((done) => done());
};
