import { COLOR, Icon, ICON_TYPES } from '@/ui';
import { useTheme } from '@/ui/theme';
import { Row } from './Row';

const examples: Readonly<Record<string, readonly string[]>> = {
  [ICON_TYPES.MATERIAL]: ['home', 'favorite', 'star', 'star-half', 'location-on', 'local-offer', 'lock'],
  [ICON_TYPES.MATERIAL_COMMUNITY]: ['fire', 'ticket', 'seat', 'bed', 'gift'],
  [ICON_TYPES.AWESOME]: ['facebook-square', 'apple', 'google', 'cc-visa'],
  [ICON_TYPES.FOUNDATION]: ['social-apple', 'ticket'],
  [ICON_TYPES.OCTICON]: ['verified', 'bell'],
};

export const Icons = () => {
  const { colors } = useTheme();
  return (
    <>
      {Object.entries(examples).map(([iconType, names]) => (
        <Row key={iconType} title={iconType}>
          {names.map((name) => (
            <Icon key={name} name={name} iconType={iconType} color={colors.text} aria-label={name} />
          ))}
        </Row>
      ))}
      <Row title="Sizes and colours">
        {[16, 24, 40, 60].map((size) => (
          <Icon key={size} name="star" size={size} color={COLOR.ardenza.colorArdenzaOrange} />
        ))}
      </Row>
    </>
  );
};
