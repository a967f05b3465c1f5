import { useEffect } from 'react';
import { Modal, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { AlertButton } from './alert';
import { onBackPress } from './backButton';
import { overlayHost } from './overlayHost';

export const alert = (
  title: string,
  message?: string,
  buttons: AlertButton[] = [{ text: 'OK' }],
  options: { cancelable?: boolean } = {},
): void => {
  const close = (then?: () => void) => box.destroy(then);
  const cancel = () => options.cancelable && close();
  const box = overlayHost.create(<Alert {...{ title, message, buttons, close, cancel }} />);
};

interface AlertProps {
  title: string;
  message?: string;
  buttons: readonly AlertButton[];
  close: (then?: () => void) => void;
  cancel: () => void;
}

const Alert = ({ title, message, buttons, close, cancel }: AlertProps) => {
  // The key is not meant for the screen below.
  useEffect(() => onBackPress(() => true), []);
  return (
    <Modal transparent visible aria-label={title} onRequestClose={cancel}>
      <View style={styles.backdrop}>
        <View role="alertdialog" aria-label={title} style={styles.box}>
          {title ? <Text style={styles.title}>{title}</Text> : null}
          {message ? (
            <ScrollView style={styles.message}>
              <Text style={styles.text}>{message}</Text>
            </ScrollView>
          ) : null}
          <View style={styles.buttons}>
            {buttons.map(({ text, onPress }) => (
              <Pressable key={text} role="button" onPress={() => close(onPress)} style={styles.button}>
                <Text style={styles.text}>{text}</Text>
              </Pressable>
            ))}
          </View>
        </View>
      </View>
    </Modal>
  );
};

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  box: { width: 280, maxHeight: '80%', padding: 20, borderRadius: 4, backgroundColor: '#fff' },
  title: { fontFamily: 'OpenSans-SemiBold', fontSize: 18 },
  text: { fontFamily: 'OpenSans-Regular', fontSize: 15, lineHeight: 22 },
  message: { marginTop: 8, flexGrow: 0 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', marginTop: 20 },
  button: { padding: 8, marginLeft: 8 },
});
