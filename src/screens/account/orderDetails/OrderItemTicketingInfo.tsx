import { useRef, useState } from 'react';
import {
  FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import type { Ticket } from '@/api/types/bookings';
import { networkUrl } from '@/core/fetch';
import { useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { announce } from '@/platform/announce';
import { CachedImage } from '@/platform/views/CachedImage';
import { ticketCodes } from '@/shop/account/myAccount.selectors';
import { qrCodeOf } from '@/shop/account/ticketCodes';
import { Card, COLOR, IconToggle, Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { type OrderKey, orderTicketingInfo } from '../orders/orders.selectors';

/** The tickets, one a page, ready for the door. */
export const OrderItemTicketingInfo = (key: OrderKey) => {
  const tickets = useSelector((state) => orderTicketingInfo(state, key)).filter(isReadable);
  return tickets.length > 0 && <TicketPager tickets={tickets} />;
};

/** Others are handed out at the door. */
const isReadable = (ticket: Ticket): boolean => Boolean(ticket.Seat ?? qrCodeOf(ticket));

const TicketPager = ({ tickets }: { tickets: readonly Ticket[] }) => {
  const { colors } = useTheme();
  const list = useRef<FlatList<Ticket>>(null);
  // Nearly that of the window, so that tickets and arrows are in order before the layout tells.
  const [width, setWidth] = useState(useWindowDimensions().width);
  const [page, setPage] = useState(0);
  const place = `Ticket ${page + 1} of ${tickets.length}`;

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const next = Math.round(nativeEvent.contentOffset.x / Math.max(width, 1));
    if (next === page) return;
    setPage(next);
    announce(`Ticket ${next + 1} of ${tickets.length}`);
  };
  const arrow = (label: string, icon: string, next: number) => {
    const isAtEnd = !tickets[next];
    return (
      <IconToggle
        name={icon}
        aria-label={label}
        size={32}
        color={isAtEnd ? colors.line : colors.text}
        disabled={isAtEnd}
        onPress={() => list.current?.scrollToOffset({ offset: next * width })}
      />
    );
  };
  return (
    <View>
      <FlatList
        ref={list}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        data={tickets}
        extraData={width}
        keyExtractor={(_, index) => String(index)}
        initialNumToRender={2}
        windowSize={3}
        getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        onScroll={follow}
        scrollEventThrottle={50}
        renderItem={({ item }) => (
          <View style={[styles.page, { width }]}>
            <OrderTicketingInfoItem ticket={item} />
          </View>
        )}
        style={styles.pages}
      />
      {tickets.length > 1 && (
        <>
          <View style={[styles.arrow, styles.left]}>{arrow('Previous ticket', 'chevron-left', page - 1)}</View>
          <View style={[styles.arrow, styles.right]}>{arrow('Next ticket', 'chevron-right', page + 1)}</View>
          <Text aria-live="polite" style={[styles.place, { color: colors.quiet }]}>
            {place}
          </Text>
        </>
      )}
    </View>
  );
};

/** Black on white in both themes, for the scanner at the door. */
const OrderTicketingInfoItem = ({ ticket }: { ticket: Ticket }) => {
  const { Seat: seat } = ticket;
  const code = qrCodeOf(ticket);
  const held = useSelector(ticketCodes);
  // A standing place has a section alone.
  const lines = seat
    ? (['Section', 'Row', 'Seat'] as const).flatMap((part) => (seat[`@${part}`] ? `${part} ${seat[`@${part}`]}` : []))
    : [code?.Data].filter((text) => text !== undefined);
  return (
    <Card style={styles.ticket}>
      {code?.ImageUrl && (
        <CachedImage
          source={{ uri: held[code.ImageUrl] ?? networkUrl(code.ImageUrl) }}
          resizeMode="contain"
          priority="high"
          accessibilityLabel={code.Data}
          style={styles.code}
        />
      )}
      {lines.map((line) => (
        <Text key={line} style={styles.seat}>
          {line}
        </Text>
      ))}
    </Card>
  );
};

const styles = StyleSheet.create({
  pages: { maxHeight: 350 },
  page: { alignItems: 'center', justifyContent: 'center', paddingVertical: SPACE.xs },
  ticket: { width: '75%', minWidth: 240, maxWidth: 320, padding: 20, backgroundColor: COLOR.white },
  code: { width: '100%', height: 200, marginBottom: SPACE.sm },
  seat: { ...TYPE.heading, fontWeight: '400', textAlign: 'center', color: COLOR.grey900 },
  arrow: { position: 'absolute', top: 0, bottom: 20, justifyContent: 'center' },
  left: { left: SPACE.xs },
  right: { right: SPACE.xs },
  place: { ...TYPE.small, textAlign: 'center' },
});
