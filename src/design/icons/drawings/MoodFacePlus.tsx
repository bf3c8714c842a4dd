/*
 * Draws a smiling face with a plus sign in the secondary color. The face outline is an open arc,
 * leaving its upper right free for the plus.
 */
import { G, Path } from 'react-native-svg';

import { createIcon } from '../createIcon';

export const MoodFacePlus = createIcon('MoodFacePlus', '0 0 256 256', ({ primaryColor, secondaryColor }) => (
  <G strokeLinecap="round" strokeLinejoin="round" strokeWidth={14}>
    <G stroke={primaryColor}>
      <Path d="M149 38A96 96 0 1 0 214 107" />
      <Path d="M82 158C94 184 142 184 154 158" />
      <Path d="M90 112V118M146 112V118" strokeWidth={22} />
    </G>
    <Path d="M204 22V82M174 52H234" stroke={secondaryColor} />
  </G>
));
