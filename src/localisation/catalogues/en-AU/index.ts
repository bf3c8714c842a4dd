import country from './country.json';
import help from './help.json';
import navigation from './navigation.json';
import talk from './talk.json';
import tevoli_index from './tevoli_index.json';

export const enAU = {
  country,
  help,
  navigation,
  talk,
  tevoli_index,
};
