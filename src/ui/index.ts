/** The kit that screens are drawn from. Inside this folder, import from the files themselves. */
export { COLOR } from '@/core/theme/palette';
export { Text } from './widgets/Text';
export { Surface } from './widgets/Surface';
export { ICON_TYPES, Icon } from './widgets/Icon';
export { Ripple } from './pressables/Ripple';
export { Button } from './pressables/Button';
