import type { ReactNode } from 'react';

import { createIcon, type Icon, type IconColors } from '../createIcon';

const wavesWidth = 320;
const wavesHeight = 200;

/** Creates a picture of waves that fills its whole area. Parts that don't fit are cropped. */
export const createWavePicture = (name: string, draw: (colors: IconColors) => ReactNode): Icon => {
  const Drawing = createIcon(name, `0 0 ${wavesWidth} ${wavesHeight}`, draw);
  const Waves: Icon = (props) => Drawing({ preserveAspectRatio: 'xMidYMid slice', ...props });
  Waves.displayName = Drawing.displayName;
  return Waves;
};

interface Wave {
  /** The vertical position of the wave's centre line. */
  y: number;
  /** The height of the crests, which are the wave's highest points, above the centre line. */
  rise: number;
  /** The horizontal distance between two crests. */
  length: number;
  /** The horizontal position of any one of the wave's crests. */
  crest: number;
}

export const getWaveLinePath = ({ y, rise, length, crest }: Wave) => {
  const half = length / 2;
  const start = crest - Math.ceil(crest / length) * length;
  let path = `M${start} ${y - rise}`;
  for (let x = start, side = -1; x < wavesWidth; x += half, side = -side) {
    path += `C${x + half * 0.36} ${y + side * rise} ${x + half * 0.64} ${y - side * rise} ${x + half} ${y - side * rise}`;
  }
  return path;
};

export const getPathOfAreaBelowWave = (wave: Wave) => `${getWaveLinePath(wave)}V${wavesHeight}H${-wave.length}Z`;
