import { StyleSheet } from 'react-native';
import { TYPE } from '@/core/theme/design.tokens';
import { links } from '@/platform/links';
import { showError, Text, TextLink } from '@/ui';
import { List, Subtitle } from '../rows';

interface PrintOrScanProps {
  /** The page with the tickets. */
  link?: string;
  /** Where they are shown: "show", "attraction". */
  place: string;
}

/** For tickets that the shopper shows on the phone or prints. */
export const PrintOrScan = ({ link = '', place }: PrintOrScanProps) => {
  const open = async () => {
    if (!(await links.openWeb(link)))
      showError('We could not open your tickets. Please use the link in your confirmation email.');
  };
  return (
    <>
      <Subtitle>SHOW TICKET PRINT OR SCAN INSTRUCTIONS</Subtitle>
      <Text style={TYPE.body}>A link to your tickets is provided below.</Text>
      <Text style={TYPE.body}>You will also receive a confirmation email that includes a link to your tickets.</Text>
      <Text style={TYPE.body}>{'Click here to view tickets:\u00a0'}</Text>
      <TextLink onPress={() => void open()} style={styles.link}>
        View Tickets
      </TextLink>
      <List
        items={[
          `Upon entry to the ${place}, please present your tickets on your device by clicking the link above.`,
          'As an alternative, you may also print your tickets beforehand and present the printed version.',
        ]}
      />
    </>
  );
};

const styles = StyleSheet.create({
  // As high as a finger needs it.
  link: { ...TYPE.row, alignSelf: 'flex-start', paddingVertical: 11 },
});
