import { Icon, ICON_TYPES } from '@/ui';
import type { CardType } from '@/ui/forms';
import { useTheme } from '@/ui/theme';

export const CreditCardIcon = ({ cardType }: { cardType?: CardType }) => {
  const { colors } = useTheme();
  if (!cardType) return null;
  return <Icon name={`cc-${cardType}`} iconType={ICON_TYPES.AWESOME} size={28} color={colors.text} />;
};
