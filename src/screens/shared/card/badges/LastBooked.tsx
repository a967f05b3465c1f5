import { useContext, useEffect, useReducer } from 'react';
import type { ServiceDateTime } from '@/api/types/values';
import { ScreenInFront } from '@/core/forms/screenInFront';
import { counted } from '@/core/util/text';
import { lastPurchaseTime } from '@/shop/search/requestSearchResults/lastPurchase';
import { Badge } from '@/ui';
import { type LookOfLine, UrgencyLine } from './UrgencyLine';

interface LastBookedProps extends LookOfLine {
  lastPurchase?: ServiceDateTime;
  customText?: string;
  noIcon?: boolean;
  /** Puts it into a grey box. */
  badge?: boolean;
}

/** How long ago somebody bought the product. During the first hour the minutes go on. */
export const LastBooked = ({
  lastPurchase,
  customText = 'Last Booked',
  noIcon = false,
  badge = false,
  ...rest
}: LastBookedProps) => {
  const [, renderAgain] = useReducer((renders: number) => renders + 1, 0);
  const isRecent = (lastPurchaseTime(lastPurchase)?.hour ?? 1) < 1;
  const isInFront = useContext(ScreenInFront);
  useEffect(() => {
    if (!isRecent || !isInFront) return undefined;
    const timer = setInterval(renderAgain, 10_000);
    return () => clearInterval(timer);
  }, [isRecent, isInFront]);

  const line = (
    <UrgencyLine {...rest} icon={noIcon ? undefined : 'access-time'}>
      {`${customText} ${timeSince(lastPurchase)}`}
    </UrgencyLine>
  );
  return badge ? <Badge>{line}</Badge> : line;
};

/** Only a purchase of the last 24 hours is worth telling. */
export const showLastPurchase = (lastPurchase?: ServiceDateTime): boolean =>
  (lastPurchaseTime(lastPurchase)?.hour ?? Infinity) < 25;

/** In whole minutes or hours. The clocks of phone and service differ, so a purchase can lie ahead. */
const timeSince = (lastPurchase?: ServiceDateTime): string => {
  const { hour, minute } = lastPurchaseTime(lastPurchase) ?? {};
  if (hour === undefined || minute === undefined || !showLastPurchase(lastPurchase)) return '';
  if (minute < 1) return 'Just now';
  return `${hour < 1 ? counted(minute, 'minute') : counted(hour, 'hour')} ago`;
};
