import * as flags from 'country-flag-icons/string/1x1';
import { SvgXml } from 'react-native-svg';

const drawings: Readonly<Record<string, string | undefined>> = flags;

interface Props {
  /** Two-letter country code in upper case. */
  countryCode: string;
  size: number;
}

const Flag = ({ countryCode, size }: Props) => (
  <SvgXml height={size} width={size} xml={drawings[countryCode] ?? null} />
);

export default Flag;
