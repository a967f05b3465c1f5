import type { ProductType } from '@/core/config/productTypes';
import { COLOR } from '@/ui';
import { UrgencyLine, type LookOfLine } from './UrgencyLine';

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
  const unit = productType === 'HOTEL' ? 'room' : 'ticket';
  return (
    <UrgencyLine {...rest} icon="timelapse" iconColor={iconColor}>
      {`Only ${lowestCapacity} ${lowestCapacity === 1 ? unit : `${unit}s`} left!`}
    </UrgencyLine>
  );
};
