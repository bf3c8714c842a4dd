import { coping } from './coping';
import { lifeArticles } from './lifeArticles';
import { resources } from './resources';
import { urgentArticles } from './urgentArticles';
import { workAndTevoliArticles } from './workAndTevoliArticles';

export const articles = [...urgentArticles, ...coping, ...lifeArticles, ...workAndTevoliArticles, ...resources];
