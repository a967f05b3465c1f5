import { type ReactNode, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { Id } from '@/api/types/values';
import type { ProductType } from '@/core/config/productTypes';
import { useDispatch } from '@/core/store/hooks';
import { alpha } from '@/core/theme/palette';
import { Indicator, Ripple } from '@/ui';
import { useTheme } from '@/ui/theme';
import { showReviews } from './ReviewSheet';

interface ReviewsRowProps {
  productId: Id;
  productType: ProductType;
  /** In place of the sheet with all reviews. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A row that leads to the reviews of a product. While they load, it waits, and takes no other press. */
export const ReviewsRow = ({ productId, productType, onPress, style, children }: ReviewsRowProps) => {
  const dispatch = useDispatch();
  const { colors } = useTheme();
  const [isLoading, setLoading] = useState(false);
  const open = async () => {
    setLoading(true);
    await dispatch(showReviews({ productId, productType }));
    setLoading(false);
  };
  return (
    <View>
      <Indicator
        shouldDisplay={isLoading}
        size={32}
        containerStyle={{ backgroundColor: alpha(colors.background, 0.8) }}
      >
        <Ripple onPress={onPress ?? (() => void open())} style={style}>
          {children}
        </Ripple>
      </Indicator>
    </View>
  );
};
