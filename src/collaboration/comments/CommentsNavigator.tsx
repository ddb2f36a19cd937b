import { useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { CommentScreens } from '@/navigation/routes';
import { SheetLoadingIndicator } from '@/ui/feedback/LoadingIndicator';
import { ANDROID_ANIMATION_NONE } from '@/ui/navigation/screenOptions';
import { useTheme } from '@/ui/theme/useTheme';
import { Comments } from './Comments';
import { Thread } from './Thread';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

/** The comments of a record, and the replies to one of them. */
export function CommentsNavigator() {
  const params = useRoute().params;
  const { main, materialColorPalette } = useTheme().currentTheme.colors;
  const { isLightTheme } = useTheme().currentTheme;
  const backgroundColor = isLightTheme ? main.light : materialColorPalette.colorBackground;
  const screens = (
    <Stack.Navigator
      screenOptions={{ headerShown: false, contentStyle: { backgroundColor }, ...ANDROID_ANIMATION_NONE }}
    >
      <Stack.Screen name={CommentScreens.main} component={Comments} initialParams={params} />
      <Stack.Screen name={CommentScreens.threads} component={Thread} initialParams={params} />
    </Stack.Navigator>
  );
  // On iOS, native sheets cover the app's own loading indicator.
  return <SheetLoadingIndicator>{screens}</SheetLoadingIndicator>;
}
