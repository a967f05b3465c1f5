import { StyleSheet, View } from 'react-native';
import { SERVERS } from '@/api/environment.initialize';
import { RADIUS, SIZE, SPACE, TYPE } from '@/core/theme/design.tokens';
import { delay } from '@/core/util/timing';
import { updates } from '@/platform/updates';
import { useServerStatus } from '@/screens/shared/useServerStatus';
import { Button, COLOR, showSuccess, Text } from '@/ui';
import { RadioMark } from '@/ui/widgets/RadioMark';

const keys = Object.keys(SERVERS).reverse();

/** The servers that the app can talk to. Another one holds for everything once the app has started again. */
export const ServerList = ({ onServerChange }: { onServerChange?: (key: string) => void }) => {
  const [held, choose] = useServerStatus();

  const press = async (key: string) => {
    if (key === held) return;
    choose(key);
    showSuccess(`Server ${key} has been selected, restarting...`);
    onServerChange?.(key);
    await delay(1000);
    await updates.restart();
  };

  return (
    <View role="radiogroup" style={styles.list}>
      {keys.map((key) => {
        const isHeld = key === held;
        return (
          <Button
            key={key}
            role="radio"
            aria-checked={isHeld}
            color={isHeld ? COLOR.ardenza.colorSuedeShoes : COLOR.transparent}
            onPress={() => void press(key)}
            style={styles.row}
          >
            <Text style={styles.name}>{key}</Text>
            <RadioMark isOn={isHeld} color={isHeld ? COLOR.white : COLOR.ardenza.colorArdenzaOrange} />
          </Button>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  list: { gap: SPACE.xs },
  row: {
    width: '100%',
    height: SIZE.row,
    paddingHorizontal: SPACE.md,
    borderWidth: 1,
    borderRadius: RADIUS.control,
    borderColor: COLOR.ardenza.colorSuedeShoes,
  },
  name: { ...TYPE.row, flex: 1 },
});
