import { ScrollView, StyleSheet } from 'react-native';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { Modal, SheetHeader, Text } from '@/ui';

export interface Information {
  title?: string;
  notes?: string;
  isPromo?: boolean;
}

/** Opens a sheet with what there is to know of a ticket type or an offer. Without notes nothing opens. */
export const showInformation = ({ title, notes, isPromo = false }: Information): void => {
  if (!notes) return;
  Modal.show({
    'aria-label': title ?? 'Information',
    adjustToContentHeight: true,
    HeaderComponent: <SheetHeader title={title} titleStyle={styles.title} detail={isPromo ? 'Promotion' : undefined} />,
    children: (
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={TYPE.body}>{notes}</Text>
      </ScrollView>
    ),
  });
};

const styles = StyleSheet.create({
  // As in the row that has opened it.
  title: { textTransform: 'capitalize' },
  content: { padding: SPACE.lg },
});
