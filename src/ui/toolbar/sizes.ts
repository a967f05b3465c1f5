import { SIZE } from '@/core/theme/design.tokens';
import { os } from '@/platform/os';
import { statusBar } from '@/platform/statusBar';
import { ifIphoneX } from '../dimensions';

/** The strip behind the phone's status bar. */
export const STATUS = os === 'ios' ? Math.max(ifIphoneX(35, 20), statusBar.height) : statusBar.height;
export const TOOLBAR = SIZE.toolbar;
export const HEADER = TOOLBAR + STATUS;
/** The room that the left button takes. */
export const TITLE_LEFT = 54;
/** The room that one icon at the right takes. */
export const TITLE_RIGHT = 40;
