/**
 * The kit that screens are rendered from. Inside this folder, import from the files themselves. Beside it stand the forms
 * (`ui/forms`), `ui/AsyncImage`, the steps of the checkout (`ui/wizard/MultiStep`), the theme (`useTheme` in `ui/theme`),
 * and sizes, spaces and styles of text (`core/theme/design.tokens`). `npm start` shows it all on a page.
 */
export { COLOR } from '@/core/theme/palette';
export { Text } from './widgets/Text';
export { TextLink } from './widgets/TextLink';
export { Surface } from './widgets/Surface';
export { Card } from './widgets/Card';
export { Divider } from './widgets/Divider';
export { Badge } from './widgets/Badge';
export { ICON_TYPES, Icon } from './widgets/Icon';
export { Spinner } from './widgets/Spinner';
export { Indicator } from './widgets/Indicator';
export { FadeText } from './widgets/FadeText';
export { Promotion } from './widgets/Promotion';
export { Price } from './widgets/Price';
export { Stars } from './widgets/Stars';
export { RangeSlider } from './widgets/RangeSlider';
export { Logo } from './widgets/Logo';
export { LitBox, LitFill } from './widgets/LitFill';
export { BlurBackground } from './widgets/BlurBackground';
export { BackgroundFade } from './widgets/BackgroundFade';
export { Ripple } from './pressables/Ripple';
export { IconToggle } from './pressables/IconToggle';
export { Button } from './pressables/Button';
export { MainButton } from './pressables/MainButton';
export { Chip } from './pressables/Chip';
export { Toolbar } from './toolbar/Toolbar';
export { StickyBar } from './layouts/StickyBar';
export { EmptyPage } from './layouts/EmptyPage';
export { FailedPage } from './layouts/FailedPage';
export { SheetHeader } from './overlays/SheetHeader';
export { SnackbarManager as Snackbar } from './overlays/SnackbarManager';
export { ModalManager as Modal } from './overlays/ModalManager';
export { showError, showSuccess } from './overlays/showOutcome';
