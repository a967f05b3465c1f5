/**
 * The kit that screens are rendered from. Inside this folder, import from the files themselves. Beside it stand the forms
 * (`ui/forms`), `ui/AsyncImage`, the steps of the checkout (`ui/wizard/MultiStep`), the theme (`useTheme` in `ui/theme`),
 * and sizes, spaces and styles of text (`core/theme/design.tokens`). `npm start` shows it all on a page.
 */
export { EmptyPage } from './layouts/EmptyPage';
export { FailedPage } from './layouts/FailedPage';
export { StickyBar } from './layouts/StickyBar';
export { ModalManager as Modal } from './overlays/ModalManager';
export { SheetHeader } from './overlays/SheetHeader';
export { showError, showSuccess } from './overlays/showOutcome';
export { SnackbarManager as Snackbar } from './overlays/SnackbarManager';
export { Button } from './pressables/Button';
export { Chip } from './pressables/Chip';
export { IconToggle } from './pressables/IconToggle';
export { MainButton } from './pressables/MainButton';
export { Ripple } from './pressables/Ripple';
export { Toolbar } from './toolbar/Toolbar';
export { BackgroundFade } from './widgets/BackgroundFade';
export { Badge } from './widgets/Badge';
export { BlurBackground } from './widgets/BlurBackground';
export { Card } from './widgets/Card';
export { Divider } from './widgets/Divider';
export { FadeText } from './widgets/FadeText';
export { Icon, ICON_TYPES } from './widgets/Icon';
export { Indicator } from './widgets/Indicator';
export { LitBox, LitFill } from './widgets/LitFill';
export { Logo } from './widgets/Logo';
export { Price } from './widgets/Price';
export { Promotion } from './widgets/Promotion';
export { RangeSlider } from './widgets/RangeSlider';
export { Spinner } from './widgets/Spinner';
export { Stars } from './widgets/Stars';
export { Surface } from './widgets/Surface';
export { Text } from './widgets/Text';
export { TextLink } from './widgets/TextLink';
export { COLOR } from '@/core/theme/palette';
