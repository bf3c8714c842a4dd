export { AllCheckInsScreen } from './AllCheckInsScreen';
