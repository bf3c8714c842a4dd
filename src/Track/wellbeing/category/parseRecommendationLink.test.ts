import { parseRecommendationLink } from './parseRecommendationLink';

const stress = { content: 'explore', slug: 'stress' };

test.each([
  ['/explore/stress', stress],
  ['https://acme.example/explore/relax/stress/?utm_source=tracker#top', stress],
  ['/explore/stress#/courses/', stress],
  ['/courses/explore/stress', stress],
  ['/courses/sleep-better/', { content: 'courses', slug: 'sleep-better' }],
  ['/explore/', undefined],
  ['https://news.example/article?from=/explore/stress', undefined],
])('recognises links to a category or course in a recommendation: %s', (url, content) => {
  expect(parseRecommendationLink(url)).toEqual(content);
});
