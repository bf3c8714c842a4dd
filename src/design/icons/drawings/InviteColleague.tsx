/*
 * Draws a person leaning out of a framed panel to reach the hand of a second person standing
 * below, with a plus badge and two plants beside them. Everything uses fixed illustration colors,
 * so the render callback takes no theme colors. PersonHead and PlantDrawing supply the repeated
 * parts, while bodies and limbs are thick round-capped strokes.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import { createIcon } from '../createIcon';
import { PersonHead } from './bust';
import { illustrationColors } from './illustrationColors';
import { PlantDrawing } from './PlantDrawing';

/**
 * Paint order creates the depth: the torso comes before the lilac frame, while the arms and head
 * come after it and so overlap its edge. The two hands meet near (91, 162), so moving either
 * figure means moving both forearms. The plants stand at y 298, inside the ground stroke, which
 * covers y 297.5 to 302.5.
 */
export const InviteColleague = createIcon('InviteColleague', undefined, () => (
  <>
    <Rect fill={illustrationColors.backdrop} height={142} rx={16} width={142} x={71} y={5} />
    <G strokeLinecap="round" strokeLinejoin="round">
      <Path
        d="M126 108C126 88 156 80 170 96C178 106 180 126 180 146H144C144 128 136 118 126 108Z"
        fill={illustrationColors.brandWarm}
      />
      <Path d="M136 92L130 78" stroke={illustrationColors.skinFair} strokeWidth={12} />
      <Rect height={142} rx={16} stroke={illustrationColors.lilac} strokeWidth={7} width={142} x={71} y={5} />
      <Path d="M162 98C186 102 200 116 197 137" stroke={illustrationColors.brandWarm} strokeWidth={15} />
      <Circle cx={196} cy={146} fill={illustrationColors.skinFair} r={8} />
      <G transform="translate(123 60) rotate(-22) scale(1.15)">
        <PersonHead hair={illustrationColors.hair} hairstyle="bun" skin={illustrationColors.skinFair} />
      </G>
      <Path d="M135 101C116 110 104 126 97 146" stroke={illustrationColors.brandWarm} strokeWidth={15} />
      <Path d="M95 151L91 162" stroke={illustrationColors.skinFair} strokeWidth={11} />
      <Path d="M46 242L42 291M56 242L80 256L75 286" stroke={illustrationColors.violet} strokeWidth={14} />
      <Path d="M51 206V234" stroke={illustrationColors.teal} strokeWidth={29} />
      <Path d="M49 196L47 184" stroke={illustrationColors.skinTan} strokeWidth={10} />
      <Path d="M58 199C70 194 80 186 86 174" stroke={illustrationColors.teal} strokeWidth={13} />
      <Path d="M88 170L92 161" stroke={illustrationColors.skinTan} strokeWidth={10} />
      <G transform="translate(44 172) rotate(12) scale(1.05)">
        <PersonHead hair={illustrationColors.hairRed} hairstyle="short" skin={illustrationColors.skinTan} />
      </G>
      <Path d="M10 300H213" stroke={illustrationColors.leaf} strokeWidth={5} />
    </G>
    <Circle cx={142} cy={200} fill={illustrationColors.sun} r={19} />
    <Path d="M142 191V209M133 200H151" stroke={illustrationColors.ink} strokeLinecap="round" strokeWidth={4} />
    <PlantDrawing scale={1.5} x={176} y={298} />
    <PlantDrawing color={illustrationColors.leafDeep} scale={0.9} x={134} y={298} />
  </>
));
