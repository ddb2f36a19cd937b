import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

/** Names a page that has a heading of its own in place of the navigation's. Browsers show the name on their tab. */
export function usePageTitle(title: string): void {
  const navigation = useNavigation();
  useEffect(() => navigation.setOptions({ title }), [navigation, title]);
}
