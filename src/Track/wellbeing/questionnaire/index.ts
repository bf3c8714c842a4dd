export { QuestionnaireNavigatorScreen } from './QuestionnaireNavigatorScreen';
