export { QuestionBackButton } from './QuestionBackButton';
export { QuestionnaireProgress } from './QuestionnaireProgress';
export { Radio } from './Radio';
export { RadioButton } from './RadioButton';
