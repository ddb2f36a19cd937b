import { registerRootComponent } from 'expo';
import { Text } from 'react-native';
import { a } from '@/model/x';

registerRootComponent(function App() { return <Text>Hello {a}</Text>; });
