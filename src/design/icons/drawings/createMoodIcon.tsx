import { Circle, G, Path } from 'react-native-svg';

import { createIcon } from '../createIcon';

interface Face {
  mouth: string;
  brows?: string;
  /** Drawn instead of the open eyes. */
  closedEyes?: string;
  isMouthOpen?: boolean;
}

/** Creates the face icon of a mood. The icons only differ in the mouth, brows and eyes. */
export const createMoodIcon = (name: string, { mouth, brows, closedEyes, isMouthOpen }: Face) =>
  createIcon(name, '0 0 256 256', ({ primaryColor, secondaryColor }) => (
    <>
      <Circle cx={128} cy={128} fill={secondaryColor} fillOpacity={0.16} r={108} />
      <G stroke={primaryColor} strokeLinecap="round" strokeLinejoin="round" strokeWidth={14}>
        <Circle cx={128} cy={128} r={108} />
        <Path d={mouth} fill={isMouthOpen ? primaryColor : 'none'} />
        {brows && <Path d={brows} />}
        {closedEyes ? <Path d={closedEyes} /> : <Path d="M92 108V114M164 108V114" strokeWidth={24} />}
      </G>
    </>
  ));
