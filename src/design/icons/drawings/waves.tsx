import type { ReactNode } from 'react';

import { createIcon, type Icon, type IconColors } from '../createIcon';

const wavesWidth = 320;
const wavesHeight = 200;

/** Fills its whole box, whatever the box's shape, with the middle of the drawing. */
export const createWaves = (name: string, draw: (colors: IconColors) => ReactNode): Icon => {
  const Drawing = createIcon(name, `0 0 ${wavesWidth} ${wavesHeight}`, draw);
  const Waves: Icon = (props) => Drawing({ preserveAspectRatio: 'xMidYMid slice', ...props });
  Waves.displayName = Drawing.displayName;
  return Waves;
};

interface Wave {
  /** The height of its middle line. */
  y: number;
  /** From the middle line to a crest. */
  rise: number;
  /** From crest to crest. */
  length: number;
  /** Where a crest lies. */
  crest: number;
}

/** A wave from the left edge to the right one. */
export const waveLine = ({ y, rise, length, crest }: Wave) => {
  const half = length / 2;
  const start = crest - Math.ceil(crest / length) * length;
  let path = `M${start} ${y - rise}`;
  for (let x = start, side = -1; x < wavesWidth; x += half, side = -side) {
    path += `C${x + half * 0.36} ${y + side * rise} ${x + half * 0.64} ${y - side * rise} ${x + half} ${y - side * rise}`;
  }
  return path;
};

/** All that lies under a wave. */
export const sea = (wave: Wave) => `${waveLine(wave)}V${wavesHeight}H${-wave.length}Z`;
