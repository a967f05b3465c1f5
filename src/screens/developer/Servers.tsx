import { ScrollView, StyleSheet } from 'react-native';
import { SPACE } from '@/core/theme/design.tokens';
import { useInsets } from '@/platform/safeArea';
import { useServerStatus } from '@/screens/shared/useServerStatus';
import { LayoutStaticHeader } from '@/ui/layouts/LayoutStaticHeader';
import { ServerList } from './ServerList';

/** For developers: the server that the app talks to, and others to choose from. */
export const Servers = () => {
  const [server] = useServerStatus();
  const { bottom } = useInsets();
  return (
    <LayoutStaticHeader title={`Server Selection - ${server}`}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.page, { paddingBottom: bottom + SPACE.sm }]}
      >
        <ServerList />
      </ScrollView>
    </LayoutStaticHeader>
  );
};

const styles = StyleSheet.create({ page: { padding: SPACE.sm, justifyContent: 'center' } });
