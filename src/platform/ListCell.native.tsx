export { View as ListCell } from 'react-native';
