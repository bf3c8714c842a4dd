export { ExploreNavigatorScreen } from './ExploreNavigatorScreen';
