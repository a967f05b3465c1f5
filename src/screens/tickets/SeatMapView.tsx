import { useEffect, useMemo, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SeatRecord } from '@/api/types/seats';
import { networkUrl } from '@/core/fetch';
import { RADIUS } from '@/core/theme/design.tokens';
import { alpha } from '@/core/theme/palette';
import { CachedImage, loadPicture } from '@/platform/CachedImage';
import { Dots } from '@/platform/Dots';
import { eventBus } from '@/platform/eventBus';
import { ZoomPane, type Spot } from '@/platform/ZoomPane';
import { COLOR, Icon } from '@/ui';
import { SEAT_COLORS, seatColor } from './seatMap.selectors';

/** By seat key. */
export type MapSeats = Readonly<Record<string, SeatRecord & { colorCode: string }>>;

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

/** The house with its seats. A tap emits "onSeatTap" with the key of the nearest one. */
export const SeatMapView = (props: SeatMapViewProps) => {
  const { seatMapUrl, seats, assignedSeats, seatDistance, isEnabled } = props;
  const picture = usePicture(networkUrl(seatMapUrl));
  const [touched, setTouched] = useState<Place>();
  const places = useMemo(() => placesOf(seats), [seats]);
  const radius = 0.42 * seatDistance;
  const dots = useMemo(
    () =>
      places.map(({ x, y, color }) =>
        color ? { x, y, radius, color: seatColor(color) } : { x, y, radius: 0.45 * radius, color: TAKEN },
      ),
    [places, radius],
  );
  if (!picture) return null;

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
        onTouch={(spot) => setTouched(spot && nearest(places, spot))}
        onTap={tap}
      >
        {(scale) => (
          <>
            <CachedImage source={picture} style={styles.picture} />
            <Dots dots={dots} scale={scale} />
            {assignedSeats.map(({ seatKey, seatMapXPosition = 0, seatMapYPosition = 0 }) => (
              <Disc key={seatKey} x={seatMapXPosition} y={seatMapYPosition} radius={1.15 * radius} scale={scale}>
                <Icon name="check" size={1.7 * radius * scale} color={COLOR.white} />
              </Disc>
            ))}
            {isEnabled && touched && <Disc x={touched.x} y={touched.y} radius={2 * radius} scale={scale} />}
          </>
        )}
      </ZoomPane>
    </View>
  );
};

interface DiscProps {
  x: number;
  y: number;
  radius: number;
  scale: number;
  children?: ReactNode;
}

/** A chosen seat; without content, the ring around one that is being touched. */
const Disc = ({ x, y, radius, scale, children }: DiscProps) => {
  const side = 2 * radius * scale;
  const place = { left: (x - radius) * scale, top: (y - radius) * scale, width: side, height: side };
  const look = children
    ? { backgroundColor: SEAT_COLORS.selected }
    : { borderColor: SEAT_COLORS.selected, borderWidth: side / 8 };
  return <View style={[styles.disc, place, { borderRadius: side }, look]}>{children}</View>;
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

const usePicture = (address: string): Picture | undefined => {
  const [loaded, setLoaded] = useState<{ address: string; picture: Picture }>();
  useEffect(() => {
    let isWanted = true;
    loadPicture(address).then(
      (picture) => isWanted && setLoaded({ address, picture }),
      (reason: unknown) => console.error('The seat map did not load', reason),
    );
    return () => {
      isWanted = false;
    };
  }, [address]);
  return loaded?.address === address ? loaded.picture : undefined;
};

const styles = StyleSheet.create({
  map: { flex: 1 },
  // Its corners show where the page around it is dark.
  picture: { ...StyleSheet.absoluteFill, borderRadius: 2 * RADIUS.card },
  disc: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
});
