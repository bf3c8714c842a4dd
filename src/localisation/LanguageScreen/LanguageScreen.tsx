import getUserLocale from '../locale/userLocale';
import { languageOptions, localeToLanguage } from './languageOptions';
import { LanguageSelection } from './LanguageSelection';

export default function LanguageScreen() {
  const currentLanguage = localeToLanguage(getUserLocale());
  return currentLanguage && <LanguageSelection currentLanguage={currentLanguage} languageOptions={languageOptions} />;
}
