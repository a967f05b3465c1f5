import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { clearFormErrors, updateFormFieldValue } from '@/core/forms/forms.actions';
import { billingForm, fieldText } from '@/core/forms/forms.selectors';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { SIZE, TYPE } from '@/core/theme/design.tokens';
import { COLOR } from '@/core/theme/palette';
import { animateNextLayout } from '@/platform/animation';
import { onAppState } from '@/platform/appState';
import { cardScanner } from '@/platform/cardScanner';
import { dismissKeyboard } from '@/platform/keyboard';
import { os } from '@/platform/os';
import { IconToggle, Ripple, Text } from '@/ui';
import { type CardType, cardTypeOf, CreditCardField, type CreditCardFieldProps, type FieldInput } from '@/ui/forms';
import { useTheme } from '@/ui/theme';
import { CreditCardIcon } from './CreditCardIcon';

/** The number of a card. It is legible only while it is typed, and can be read by the camera. */
export const BillingCreditCardField = (props: CreditCardFieldProps) => {
  const { colors } = useTheme();
  const number = useSelector((state) => fieldText(billingForm(state).values, 'ccNumber'));
  const storedCard = useSelector((state) => fieldText(billingForm(state).values, 'selectedStoredPaymentOption'));
  const [isFocused, setFocused] = useState(false);
  const [typedType, setTypedType] = useState<CardType>();
  const isAppActive = useIsAppActive();
  const input = useRef<FieldInput>(null);
  const takeInput = useCallback((shown: FieldInput | null) => {
    input.current = shown;
  }, []);
  const scan = useCardScan();
  const isMasked = !isFocused && number !== '';

  const setFocus = (isOn: boolean) => {
    animateNextLayout();
    setFocused(isOn);
  };

  if (storedCard && storedCard !== '0') return null;
  return (
    <View>
      <CreditCardField
        label="Card Number"
        autoComplete="cc-number"
        keyboardType="number-pad"
        enablesReturnKeyAutomatically
        {...props}
        inputRef={takeInput}
        onFocus={() => {
          setTypedType(cardTypeOf(number));
          setFocus(true);
        }}
        onBlur={() => setFocus(false)}
        onCardChange={setTypedType}
        end={
          <>
            {/* The form gets the number when the field is left. */}
            <CreditCardIcon cardType={isFocused ? typedType : cardTypeOf(number)} />
            {scan && (
              <IconToggle
                name="photo-camera"
                aria-label="Scan your card"
                size={28}
                color={colors.text}
                onPress={() => void scan()}
              />
            )}
          </>
        }
        // Neither eyes nor screen readers find the number under its mask.
        aria-hidden={isMasked}
        tabIndex={isMasked ? -1 : undefined}
        style={(isMasked || !isAppActive) && { color: COLOR.transparent }}
      />
      {isMasked && (
        <Ripple
          aria-label={`Card Number, ends in ${number.slice(-4)}`}
          onPress={() => input.current?.focus?.()}
          style={[styles.mask, { right: scan ? 112 : 62 }]}
        >
          <Text numberOfLines={1} style={TYPE.entry}>
            {'*'.repeat(Math.max(0, number.length - 4)) + number.slice(-4)}
          </Text>
        </Ripple>
      )}
    </View>
  );
};

/** When the app is left, phones take the picture of it that they show among all apps. */
const useIsAppActive = (): boolean => {
  const [isActive, setActive] = useState(true);
  useEffect(() => onAppState((phase) => setActive(phase === 'active')), []);
  return isActive;
};

/** Has the camera fill in the card; nothing where it can't. */
const useCardScan = (): (() => Promise<void>) | undefined => {
  const dispatch = useDispatch();
  useEffect(() => {
    if (os === 'ios') cardScanner?.preload();
  }, []);
  if (!cardScanner?.canReadCards()) return undefined;
  return async () => {
    dismissKeyboard();
    const card = await cardScanner?.scan(scanOptions).catch(() => undefined);
    if (!card) return;
    const scanned = {
      ccNumber: card.cardNumber,
      ccCvv: card.cvv,
      // The form counts the months from 0.
      ccExpMo: card.expiryMonth && String(card.expiryMonth - 1),
      ccExpYear: card.expiryYear && String(card.expiryYear),
    };
    for (const [key, value] of Object.entries(scanned)) {
      if (value) dispatch(updateFormFieldValue(billingForm, key, value));
    }
    dispatch(clearFormErrors(billingForm));
  };
};

const scanOptions = {
  hideLogo: true,
  suppressConfirmation: true,
  suppressManualEntry: true,
  scanExpiry: true,
  requireExpiry: true,
  requireCardholderName: true,
  guideColor: COLOR.ardenza.colorArdenzaOrange,
};

const styles = StyleSheet.create({
  // Over the text of the field, inside its outline.
  mask: { position: 'absolute', top: 16, left: 1, height: SIZE.field - 2, paddingLeft: 12, justifyContent: 'center' },
});
