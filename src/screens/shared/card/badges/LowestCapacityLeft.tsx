import type { ProductType } from '@/core/config/productTypes';
import { counted } from '@/core/util/text';
import { COLOR } from '@/ui';
import { type LookOfLine, UrgencyLine } from './UrgencyLine';

interface LowestCapacityLeftProps extends LookOfLine {
  lowestCapacity?: number;
  productType?: ProductType;
}

export const LowestCapacityLeft = ({
  lowestCapacity,
  productType,
  iconColor = COLOR.red500,
  ...rest
}: LowestCapacityLeftProps) => {
  if (!lowestCapacity) return null;
  return (
    <UrgencyLine {...rest} icon="timelapse" iconColor={iconColor}>
      {`Only ${counted(lowestCapacity, productType === 'HOTEL' ? 'room' : 'ticket')} left!`}
    </UrgencyLine>
  );
};
