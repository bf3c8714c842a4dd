import { coping } from './coping';
import { life } from './life';
import { resources } from './resources';
import { urgent } from './urgent';
import { workAndTevoli } from './workAndTevoli';

export const articles = [...urgent, ...coping, ...life, ...workAndTevoli, ...resources];
