/** The kit that screens are rendered from. Inside this folder, import from the files themselves. */
export { COLOR } from '@/core/theme/palette';
export { Text } from './widgets/Text';
export { Surface } from './widgets/Surface';
export { Card } from './widgets/Card';
export { Divider } from './widgets/Divider';
export { Badge } from './widgets/Badge';
export { ICON_TYPES, Icon } from './widgets/Icon';
export { Spinner } from './widgets/Spinner';
export { Indicator } from './widgets/Indicator';
export { FadeText } from './widgets/FadeText';
export { LitFill } from './widgets/LitFill';
export { BlurBackground } from './widgets/BlurBackground';
export { BackgroundFade } from './widgets/BackgroundFade';
export { Ripple } from './pressables/Ripple';
export { IconToggle } from './pressables/IconToggle';
export { Button } from './pressables/Button';
export { SnackbarManager as Snackbar } from './overlays/SnackbarManager';
export { ModalManager as Modal } from './overlays/ModalManager';
