import { memo, useMemo } from 'react';
import Svg, { Path } from 'react-native-svg';

interface Dot {
  x: number;
  y: number;
  radius: number;
  color: string;
}

/** Units along the side of a tile. */
const TILE = 250;

/**
 * Thousands of dots in a dozen vector graphics. As views, a phone would take a second to make them; in a single graphic,
 * it would render all of them anew for each that changes. `scale` is the number of points that a unit takes.
 */
export const Dots = ({ dots, scale }: { dots: readonly Dot[]; scale: number }) => {
  const tiles = useMemo(() => tilesOf(dots), [dots]);
  return tiles.map(({ key, ...tile }) => <Tile key={key} {...tile} scale={scale} />);
};

interface TileProps {
  x: number;
  y: number;
  side: number;
  /** A line for each look: colour, width and places. One text, so that an unchanged tile is known by it. */
  looks: string;
  scale: number;
}

const Tile = memo(function Tile({ x, y, side, looks, scale }: TileProps) {
  return (
    <Svg
      width={side * scale}
      height={side * scale}
      viewBox={`${x} ${y} ${side} ${side}`}
      style={{ position: 'absolute', left: x * scale, top: y * scale, pointerEvents: 'none' }}
    >
      {looks.split('\n').map((look) => {
        const [color, width, places] = look.split('|');
        // A dot is the round end of a line that has next to no length.
        return (
          <Path
            key={`${color}${width}`}
            d={places}
            fill="none"
            stroke={color}
            strokeWidth={width}
            strokeLinecap="round"
          />
        );
      })}
    </Svg>
  );
});

const tilesOf = (dots: readonly Dot[]): (Omit<TileProps, 'scale'> & { key: string })[] => {
  const margin = Math.ceil(dots.reduce((most, { radius }) => Math.max(most, radius), 0));
  const tiles = new Map<string, Map<string, string>>();
  for (const { x, y, radius, color } of dots) {
    const key = `${Math.floor(x / TILE)} ${Math.floor(y / TILE)}`;
    const looks = tiles.get(key) ?? new Map<string, string>();
    const look = `${color}|${2 * radius}|`;
    tiles.set(key, looks.set(look, `${looks.get(look) ?? look}M${x} ${y}h.01`));
  }
  return [...tiles].map(([key, looks]) => {
    const [column = 0, row = 0] = key.split(' ').map(Number);
    const place = { x: column * TILE - margin, y: row * TILE - margin, side: TILE + 2 * margin };
    return { key, ...place, looks: [...looks.values()].sort().join('\n') };
  });
};
