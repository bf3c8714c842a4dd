/*
 * Draws an open hand with a small puppet on each of its five fingertips, in fixed illustration
 * colors. The hand is built from thick round-capped strokes, and Puppet is then placed five times
 * on top, so the puppets hide the finger ends.
 */
import { Circle, G, Path } from 'react-native-svg';

import { createIcon } from '../createIcon';
import { illustrationColors } from './illustrationColors';

interface PuppetProps {
  /**
   * Center of the head, in the icon's units.
   */
  x: number;
  y: number;
  /**
   * Degrees around the head's center; positive values turn clockwise.
   */
  turn: number;
  clothes: string;
  face: string;
  hair: string;
}

/**
 * The head's center is the local origin, so turning swings the body while the head stays put. With
 * turn -48 the point (0, 48) lands about (36, 32) from the head, back along the leaning finger.
 * The hair circle must precede the face, which leaves a rim 7 units deep at the top and 1 at the
 * chin.
 */
const Puppet = ({ x, y, turn, clothes, face, hair }: PuppetProps) => (
  <G strokeLinecap="round" transform={`translate(${x} ${y}) rotate(${turn})`}>
    <Path d="M-18 48V20C-18 8 18 8 18 20V48C18 52 -18 52 -18 48Z" fill={clothes} />
    <Circle cx={0} cy={0} fill={hair} r={19} />
    <Circle cx={0} cy={3} fill={face} r={15} />
    <Path d="M-5.5 2V3M5.5 2V3" stroke={illustrationColors.ink} strokeWidth={3.4} />
    <Path d="M-4 9C-2 11 2 11 4 9" stroke={illustrationColors.ink} strokeWidth={2} />
  </G>
);

export const FingerPuppetHand = createIcon('FingerPuppetHand', '0 0 292 234', () => (
  <>
    <Path
      d="M146 8C218 4 284 52 284 122C284 190 226 230 146 230S8 192 8 124C8 56 72 12 146 8Z"
      fill={illustrationColors.backdrop}
    />
    <G stroke={illustrationColors.skinTan} strokeLinecap="round" strokeWidth={30}>
      <Path d="M150 174V184" strokeWidth={72} />
      <Path d="M150 186V196" strokeWidth={50} />
      <Path d="M128 184L72 138M126 160L108 88M148 160V72M170 160L184 84M176 172L222 112" />
    </G>
    <Path
      d="M118 212C140 216 160 216 182 212"
      stroke={illustrationColors.violet}
      strokeLinecap="round"
      strokeWidth={26}
    />
    <Puppet
      clothes={illustrationColors.sun}
      face={illustrationColors.skinFair}
      hair={illustrationColors.hair}
      turn={-48}
      x={62}
      y={128}
    />
    <Puppet
      clothes={illustrationColors.brandWarm}
      face={illustrationColors.skinDeep}
      hair={illustrationColors.hairDark}
      turn={-13}
      x={104}
      y={68}
    />
    <Puppet
      clothes={illustrationColors.brand}
      face={illustrationColors.skinFair}
      hair={illustrationColors.sun}
      turn={0}
      x={146}
      y={50}
    />
    <Puppet
      clothes={illustrationColors.lilac}
      face={illustrationColors.skinTan}
      hair={illustrationColors.hairDark}
      turn={13}
      x={188}
      y={64}
    />
    <Puppet
      clothes={illustrationColors.leaf}
      face={illustrationColors.skinFair}
      hair={illustrationColors.hairRed}
      turn={38}
      x={232}
      y={98}
    />
  </>
));
