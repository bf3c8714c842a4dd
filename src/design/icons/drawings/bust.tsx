import { Circle, G, Path } from 'react-native-svg';

import { illustrationColors } from './illustrationColors';

export interface PersonHeadProps {
  skin: string;
  hair: string;
  hairstyle: 'short' | 'bun' | 'long' | 'curly';
}

const hairBehind = {
  short: null,
  bun: <Circle cx={0} cy={-21} r={8} />,
  long: (
    <Path d="M-17 -2C-17 -13 -10 -18 0 -18S17 -13 17 -2C17 8 18 13 20 18C22 23 19 25 15 25H-15C-19 25 -22 23 -20 18C-18 13 -17 8 -17 -2Z" />
  ),
  curly: <Path d="M-14 6A8 8 0 0 1 -18 -7A9 9 0 0 1 -9 -18A10 10 0 0 1 9 -18A9 9 0 0 1 18 -7A8 8 0 0 1 14 6Z" />,
};

const fringe =
  'M-15 0C-18 -11 -10 -18 0 -18S18 -11 15 0C14.4 -3 12 -6.4 9 -8C2 -4 -7 -3.6 -11.6 -5.6C-13.4 -4 -14.4 -2 -15 0Z';

/** Draws a head with a radius of 15 units, centred at (0, 0). */
export const PersonHead = ({ skin, hair, hairstyle }: PersonHeadProps) => (
  <G>
    {hairstyle !== 'long' && <G fill={hair}>{hairBehind[hairstyle]}</G>}
    <Circle cx={0} cy={0} fill={skin} r={15} />
    <Path d={fringe} fill={hair} />
    <Path
      d="M-8 2.5C-7 4 -5 4 -4 2.5M4 2.5C5 4 7 4 8 2.5M-3.5 8C-2 9.8 2 9.8 3.5 8"
      stroke={illustrationColors.ink}
      strokeLinecap="round"
      strokeWidth={1.6}
    />
  </G>
);

interface BustProps extends PersonHeadProps {
  /** The position of the head's centre. */
  x: number;
  y: number;
  scale?: number;
  clothes: string;
  shoulders?: string;
}

/** Draws a person's head and shoulders. The shoulders end 62 units below the centre of the head. */
export const PersonBust = ({
  x,
  y,
  scale = 1,
  clothes,
  shoulders = 'M-34 62C-34 34 -22 22 0 22S34 34 34 62Z',
  ...head
}: BustProps) => (
  <G transform={`translate(${x} ${y}) scale(${scale})`}>
    {head.hairstyle === 'long' && <G fill={head.hair}>{hairBehind.long}</G>}
    <Path d={shoulders} fill={clothes} />
    <Path d="M-7 8H7V22C7 30 -7 30 -7 22Z" fill={head.skin} />
    <PersonHead {...head} />
  </G>
);
