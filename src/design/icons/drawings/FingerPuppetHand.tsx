import { Circle, G, Path } from 'react-native-svg';

import { createIcon } from '../createIcon';
import { paint } from './paint';

interface PuppetProps {
  x: number;
  y: number;
  turn: number;
  clothes: string;
  face: string;
  hair: string;
}

const Puppet = ({ x, y, turn, clothes, face, hair }: PuppetProps) => (
  <G strokeLinecap="round" transform={`translate(${x} ${y}) rotate(${turn})`}>
    <Path d="M-18 48V20C-18 8 18 8 18 20V48C18 52 -18 52 -18 48Z" fill={clothes} />
    <Circle cx={0} cy={0} fill={hair} r={19} />
    <Circle cx={0} cy={3} fill={face} r={15} />
    <Path d="M-5.5 2V3M5.5 2V3" stroke={paint.ink} strokeWidth={3.4} />
    <Path d="M-4 9C-2 11 2 11 4 9" stroke={paint.ink} strokeWidth={2} />
  </G>
);

export const FingerPuppetHand = createIcon('FingerPuppetHand', '0 0 292 234', () => (
  <>
    <Path d="M146 8C218 4 284 52 284 122C284 190 226 230 146 230S8 192 8 124C8 56 72 12 146 8Z" fill={paint.backdrop} />
    <G stroke={paint.skinTan} strokeLinecap="round" strokeWidth={30}>
      <Path d="M150 174V184" strokeWidth={72} />
      <Path d="M150 186V196" strokeWidth={50} />
      <Path d="M128 184L72 138M126 160L108 88M148 160V72M170 160L184 84M176 172L222 112" />
    </G>
    <Path d="M118 212C140 216 160 216 182 212" stroke={paint.violet} strokeLinecap="round" strokeWidth={26} />
    <Puppet clothes={paint.sun} face={paint.skinFair} hair={paint.hair} turn={-48} x={62} y={128} />
    <Puppet clothes={paint.brandWarm} face={paint.skinDeep} hair={paint.hairDark} turn={-13} x={104} y={68} />
    <Puppet clothes={paint.brand} face={paint.skinFair} hair={paint.sun} turn={0} x={146} y={50} />
    <Puppet clothes={paint.lilac} face={paint.skinTan} hair={paint.hairDark} turn={13} x={188} y={64} />
    <Puppet clothes={paint.leaf} face={paint.skinFair} hair={paint.hairRed} turn={38} x={232} y={98} />
  </>
));
