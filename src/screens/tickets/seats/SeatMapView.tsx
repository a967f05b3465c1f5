import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SeatRecord } from '@/api/types/seats';
import { eventBus } from '@/core/eventBus';
import { networkUrl } from '@/core/fetch';
import { RADIUS } from '@/core/theme/design.tokens';
import { alpha } from '@/core/theme/palette';
import { CachedImage, loadPicture } from '@/platform/views/CachedImage';
import { Dots } from '@/platform/views/Dots';
import { useRetryOnline } from '@/platform/views/useRetryOnline';
import { type Spot, ZoomPane } from '@/platform/views/ZoomPane';
import { COLOR, Icon } from '@/ui';
import { RetryLine } from './RetryLine';
import { SEAT_COLORS, seatColor } from './seatMap.selectors';

/** By seat key. */
type MapSeats = Readonly<Record<string, SeatRecord & { colorCode: string }>>;

interface SeatMapViewProps {
  seatMapUrl: string;
  seats: MapSeats;
  /** Those that the shopper has chosen. */
  assignedSeats: readonly (SeatRecord & { seatKey: string })[];
  /** How far apart neighbours stand on the picture. */
  seatDistance: number;
  /** False while a tap would change nothing. */
  isEnabled: boolean;
}

const TAKEN = alpha(SEAT_COLORS.unavailable, 0.7);

/** Points of the screen. A finger is no more exact than this. */
const REACH = 22;

/** Points of the screen: a smaller ring would be hidden by the finger. */
const RING = 16;

/** Points of the screen, once the house is enlarged: smaller ticks would be lost among thousands of seats. */
const TICK = 5;

/** The house with its seats. A tap emits "onSeatTap" with the key of the nearest one. */
export const SeatMapView = (props: SeatMapViewProps) => {
  const { seatMapUrl, seats, assignedSeats, seatDistance, isEnabled } = props;
  const { picture, hasFailed, retry } = usePicture(networkUrl(seatMapUrl));
  // While all of a large house is seen, one tick stands for the chosen seats.
  const middle = assignedSeats[Math.floor(assignedSeats.length / 2)];
  const [touched, setTouched] = useState<Place & { radius: number }>();
  const places = useMemo(() => placesOf(seats), [seats]);
  const radius = 0.42 * seatDistance;
  const dots = useMemo(
    () =>
      places.map(({ x, y, color }) =>
        color ? { x, y, radius, color: seatColor(color) } : { x, y, radius: 0.45 * radius, color: TAKEN },
      ),
    [places, radius],
  );
  if (!picture)
    return (
      hasFailed && (
        <View style={styles.failed}>
          <RetryLine text="The seat map did not load." onRetry={retry} />
        </View>
      )
    );

  const isLarge = radius < picture.width / 200;

  const touch = (spot?: Spot) => {
    const place = spot && nearest(places, spot);
    setTouched(place && { ...place, radius: Math.max(2 * radius, RING / spot.unit) });
  };
  const tap = (spot: Spot) => {
    setTouched(undefined);
    const place = nearest(places, spot);
    if (place) eventBus.emit('onSeatTap', { seatKey: place.key });
  };

  return (
    <View accessible role="img" aria-label="Seat map. Choose your seats from the list below." style={styles.map}>
      <ZoomPane
        width={picture.width}
        height={picture.height}
        maxZoom={4}
        onTouch={touch}
        onTap={tap}
        marks={assignedSeats.map(placeOf)}
        // Other seats are chosen, or these are to be confirmed.
        occasion={`${isEnabled} ${assignedSeats.map(({ seatKey }) => seatKey).join()}`}
        overview={(scale) =>
          isLarge ? (
            <Ticks seats={middle ? [middle] : []} radius={picture.width / 40} scale={scale} />
          ) : (
            <Ticks seats={assignedSeats} radius={picture.width / 60} scale={scale} />
          )
        }
      >
        {(scale) => (
          <>
            <CachedImage source={picture} style={styles.picture} />
            <Dots dots={dots} scale={scale} />
            <Ticks seats={assignedSeats} radius={Math.max(0.6 * seatDistance, TICK / scale)} scale={scale} />
            {isEnabled && touched && <Ring {...touched} scale={scale} />}
          </>
        )}
      </ZoomPane>
    </View>
  );
};

interface TicksProps {
  seats: SeatMapViewProps['assignedSeats'];
  radius: number;
  scale: number;
}

/** On the chosen seats. A white edge tells them from the free ones around, some of which are blue, too. */
const Ticks = ({ seats, radius, scale }: TicksProps) => {
  const discs = seats.map((seat) => ({ key: seat.seatKey, ...placeOf(seat), radius }));
  return (
    <>
      {discs.map(({ key, ...disc }) => (
        <View key={key} style={[styles.disc, styles.edge, discAt({ ...disc, radius: 1.3 * radius }, scale)]} />
      ))}
      {discs.map(({ key, ...disc }) => (
        <View key={key} style={[styles.disc, styles.chosen, discAt(disc, scale)]}>
          <Icon name="check" size={1.5 * radius * scale} color={COLOR.white} />
        </View>
      ))}
    </>
  );
};

const placeOf = ({ seatMapXPosition: x = 0, seatMapYPosition: y = 0 }: SeatRecord) => ({ x, y });

/** Around the seat that is being touched. */
const Ring = ({ scale, ...place }: Disc & { scale: number }) => {
  const disc = discAt(place, scale);
  return <View style={[styles.disc, styles.ring, disc, { borderWidth: disc.width / 8 }]} />;
};

interface Disc {
  x: number;
  y: number;
  radius: number;
}

const discAt = ({ x, y, radius }: Disc, scale: number) => {
  const side = 2 * radius * scale;
  return { left: (x - radius) * scale, top: (y - radius) * scale, width: side, height: side, borderRadius: side };
};

interface Place {
  key: string;
  x: number;
  y: number;
  /** Code of its colour; none for a seat that is taken. */
  color?: string;
}

const placesOf = (seats: MapSeats): Place[] =>
  Object.entries(seats).flatMap(([key, { seatMapXPosition: x, seatMapYPosition: y, available, locked, colorCode }]) =>
    x === undefined || y === undefined ? [] : [{ key, x, y, color: available || locked ? colorCode : undefined }],
  );

/** A taken seat is never meant. */
const nearest = (places: readonly Place[], { x, y, unit }: Spot): Place | undefined => {
  let best: Place | undefined;
  let least = (REACH / unit) ** 2;
  for (const place of places) {
    const distance = (place.x - x) ** 2 + (place.y - y) ** 2;
    if (place.color && distance <= least) [best, least] = [place, distance];
  }
  return best;
};

type Picture = Awaited<ReturnType<typeof loadPicture>>;

const usePicture = (address: string): { picture?: Picture; hasFailed: boolean; retry: () => void } => {
  const [loaded, setLoaded] = useState<{ address: string; picture: Picture }>();
  const { attempt, hasFailed, fail, retry } = useRetryOnline();
  const giveUp = useEffectEvent(fail);
  useEffect(() => {
    let isWanted = true;
    loadPicture(address).then(
      (picture) => isWanted && setLoaded({ address, picture }),
      () => isWanted && giveUp(),
    );
    return () => {
      isWanted = false;
    };
  }, [address, attempt]);
  return { picture: loaded?.address === address ? loaded.picture : undefined, hasFailed, retry };
};

const styles = StyleSheet.create({
  map: { flex: 1 },
  failed: { flex: 1, justifyContent: 'center' },
  // Its corners show where the page around it is dark.
  picture: { ...StyleSheet.absoluteFill, borderRadius: 2 * RADIUS.card },
  disc: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  edge: { backgroundColor: COLOR.white },
  chosen: { backgroundColor: SEAT_COLORS.selected },
  ring: { borderColor: SEAT_COLORS.selected },
});
