import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { NavigationBack } from '@/ui/navigation/NavigationBack';
import type { Theme } from '@/ui/theme/Theme';

interface Arguments {
  navigation: { goBack: () => void };
  theme: Theme;
  fontScale?: number;
}

export function getGlobalNavigationOptions({
  navigation,
  theme: { colors, text },
  fontScale = 1,
}: Arguments): NativeStackNavigationOptions {
  return {
    headerShadowVisible: false,
    headerTitleAlign: 'center',
    headerTitleStyle: {
      fontFamily: text.family.medium,
      fontSize: text.medium.size * fontScale,
      fontWeight: '500',
      color: colors.main.light,
    },
    headerStyle: { backgroundColor: colors.container.header },
    headerLeft: () => <NavigationBack leftMargin={0} onPress={() => navigation.goBack()} />,
  };
}
