import { StyleSheet, View } from 'react-native';
import { getPacificOrbelDate } from '@/core/dates';
import { SPACE } from '@/core/theme/design.tokens';
import { COLOR } from '@/core/theme/palette';
import { HighDemand } from '@/screens/shared/card/badges/HighDemand';
import { LastBooked } from '@/screens/shared/card/badges/LastBooked';
import { Location } from '@/screens/shared/card/badges/Location';
import { LowestCapacityLeft } from '@/screens/shared/card/badges/LowestCapacityLeft';
import { Reviews } from '@/screens/shared/card/badges/Reviews';
import { SoldOutSection } from '@/screens/shared/card/badges/SoldOutSection';
import { UrgencyBadge } from '@/screens/shared/card/badges/UrgencyBadge';
import { Stars, Text } from '@/ui';
import { Row } from './Row';

export const Badges = () => (
  <>
    <Row title="On night">
      <View style={styles.night}>
        <LowestCapacityLeft lowestCapacity={4} productType="SHOW" />
        <LastBooked lastPurchase={getPacificOrbelDate({ offsetMilliseconds: -300_000 }).toApi(true)} />
        <SoldOutSection anySoldOut />
      </View>
    </Row>
    <Row title="On a page">
      <HighDemand isInHighDemand withText />
      <Location location="The Arch Theater" />
      <Reviews productType="SHOW" rating={4.5} reviewCount="1,204" />
      <Reviews productType="HOTEL" rating={4.6} reviewCount="1,096" />
    </Row>
    <Row title="Stars">
      <Stars rating={0.5} />
      <Stars rating={3} />
      <Stars rating="4.2" size={24} color={COLOR.ardenza.colorArdenzaOrange} />
    </Row>
    <UrgencyBadge>
      <Text>Unavailable</Text>
    </UrgencyBadge>
  </>
);

const styles = StyleSheet.create({
  night: { padding: SPACE.sm, gap: SPACE.xs, backgroundColor: COLOR.grey900 },
});
