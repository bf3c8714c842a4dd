import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Circle, Path, Svg } from 'react-native-svg';

export interface SlidePictureProps {
  /** Colour of the ground in front of the hills, and of the area below the picture. That area contains white text. */
  groundColor: string;
  /**
   * Height of the area that stays free for the logo at the top. 0 in landscape, where the logo is beside the picture.
   */
  top: number;
}

interface Props extends SlidePictureProps {
  sky: string;
  glow: string;
  hill: string;
  /**
   * SVG elements in front of the hills. Place them between y = 216 and y = 500. Higher elements may be cropped, and the
   * ground covers lower ones.
   */
  children: ReactNode;
}

const size = { height: '100%', width: '100%' } as const;

/** Drawing of hills under a sky. Fills the available space at any aspect ratio. */
export const HillLandscape = ({ sky, glow, hill, groundColor, top, children }: Props) => {
  const drawing = { ...size, fill: 'none', preserveAspectRatio: top ? 'xMidYMax meet' : 'xMaxYMax meet' };

  return (
    <View style={[size, { backgroundColor: sky }]}>
      <Svg {...drawing} viewBox="0 130 390 410">
        <Circle cx={195} cy={330} fill={glow} fillOpacity={0.35} r={230} />
        <Circle cx={195} cy={330} fill={glow} fillOpacity={0.5} r={150} />
      </Svg>
      <View style={[StyleSheet.absoluteFill, { top }]}>
        <Svg {...drawing} viewBox="0 210 390 330">
          <Path d="M-5000 452H0C70 400 150 396 222 430S340 470 390 424H5000V5000H-5000Z" fill={hill} />
          {children}
          <Path d="M-5000 500H0C90 456 200 466 270 490S360 510 390 496H5000V5000H-5000Z" fill={groundColor} />
        </Svg>
      </View>
    </View>
  );
};
