import { copingArticles } from './copingArticles';
import { lifeArticles } from './lifeArticles';
import { resourceArticles } from './resourceArticles';
import { urgentArticles } from './urgentArticles';
import { workAndTevoliArticles } from './workAndTevoliArticles';

export const articles = [
  ...urgentArticles,
  ...copingArticles,
  ...lifeArticles,
  ...workAndTevoliArticles,
  ...resourceArticles,
];
