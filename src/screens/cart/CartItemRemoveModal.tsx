import { Pressable, StyleSheet, View } from 'react-native';
import { useStore } from '@/core/store/hooks';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { useIsInFront } from '@/navigation/toolkit';
import { useIsMeant } from '@/platform/patience';
import { PageSheet } from '@/platform/views/PageSheet';
import { removeLine } from '@/shop/buying/releaseSeats';
import { runAlone } from '@/shop/cart/oneAtATime';
import { COLOR, IconToggle, MainButton, Surface, Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { useModalState } from '@/ui/useModalState';

/** The button that takes a line out of the cart. It asks first. */
export const CartItemRemoveModal = ({ itemId, name }: { itemId?: string; name?: string }) => {
  const store = useStore();
  const { colors } = useTheme();
  const isInFront = useIsInFront();
  const [isOpen, setOpen] = useModalState(false);
  const close = () => setOpen(false);
  const isMeant = useIsMeant();
  const remove = () => {
    close();
    void runAlone(() => removeLine(store, itemId));
  };
  return (
    <>
      <MainButton
        inList
        title="Remove"
        aria-label={name ? `Remove ${name}` : undefined}
        capitals={false}
        color={COLOR.red500}
        onPress={() => setOpen(true)}
      />
      <PageSheet visible={isInFront && isOpen} onClose={close} form="dialog">
        <View style={[styles.backdrop, { backgroundColor: colors.backdrop }]}>
          <Surface elevation="sheet" role="alertdialog" aria-label="Remove Item?" style={styles.dialog}>
            <IconToggle
              name="close"
              aria-label="Close"
              color={colors.text}
              onPress={close}
              containerStyle={styles.close}
            />
            <Text role="heading" style={[TYPE.heading, styles.words]}>
              Remove Item?
            </Text>
            <Text style={[TYPE.body, styles.words]}>Are you sure you want to remove this item from your cart?</Text>
            <View style={styles.buttons}>
              <MainButton title="Yes" capitals={false} color={COLOR.red500} onPress={remove} />
              <MainButton dark title="No" capitals={false} onPress={close} />
            </View>
          </Surface>
          {/* Fingers only: others have the buttons. It comes last, since a browser focuses what is first. */}
          <Pressable aria-hidden tabIndex={-1} onPress={() => isMeant() && close()} style={StyleSheet.absoluteFill} />
        </View>
      </PageSheet>
    </>
  );
};

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: SPACE.xl },
  dialog: { zIndex: 1, width: '100%', maxWidth: 360, padding: SPACE.lg, borderRadius: RADIUS.card },
  close: { alignSelf: 'flex-end' },
  words: { marginBottom: SPACE.md, textAlign: 'center' },
  buttons: { flexDirection: 'row', columnGap: SPACE.sm, marginTop: SPACE.md },
});
