/** Browsers keep the focused field in sight themselves. */
export { ScrollView as KeyboardScrollView } from 'react-native';
