import { styled } from '../theme';
import { TevoliLogo } from './TevoliLogo';

export default TevoliLogo;

export const SizedTevoliLogo = styled(TevoliLogo)`
  width: 72px;
  height: 18px;
`;
