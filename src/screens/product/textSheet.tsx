import { StyleSheet } from 'react-native';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { Modal, SheetHeader, Text } from '@/ui';
import { removeHTMLEntities } from '@/ui/htmlText';

/** Opens a text that a row of the page has no room for. */
export const showTextSheet = (name: string | undefined, text: string | undefined): void => {
  const title = removeHTMLEntities(name);
  Modal.show({
    'aria-label': title,
    adjustToContentHeight: true,
    HeaderComponent: <SheetHeader title={title} />,
    children: <Text style={styles.text}>{removeHTMLEntities(text)}</Text>,
  });
};

const styles = StyleSheet.create({ text: { ...TYPE.body, padding: SPACE.lg } });
