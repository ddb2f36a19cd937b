/** Browsers keep the focused field in sight themselves. */
export { View as KeyboardAvoidingView } from 'react-native';
