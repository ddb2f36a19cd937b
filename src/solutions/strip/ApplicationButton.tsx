import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { AppListItemModel } from '@/api/appListValidations';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { solutionTextColor } from '@/ui/theme/readableColor';
import { MediumFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

interface Props {
  itemData: Pick<AppListItemModel, 'id' | 'name'>;
  isDisabled?: boolean;
  isSortable?: boolean;
  onApplicationPress: (applicationId: string) => void;
  onWidth?: (applicationId: string, width: number) => void;
}

const useStyles = makeStyles(() => ({
  button: { height: 50, justifyContent: 'center', paddingHorizontal: 15 },
  name: { paddingVertical: 6, borderBottomWidth: 2, borderBottomColor: 'transparent' },
  // The others can still be seen beside a long name.
  text: { maxWidth: 240, fontWeight: '500' },
}));

/** One application in the strip; disabled while one is loading. */
export const ApplicationButton = observer(function ApplicationButton({
  itemData: { id, name },
  isDisabled = false,
  isSortable = false,
  onApplicationPress,
  onWidth,
}: Props) {
  const styles = useStyles();
  const { currentTheme } = useTheme();
  const { solutionStore } = useStores();
  const { applicationId, adaptiveSolutionColor: color } = useCurrentSolution();
  const isActive = id === applicationId;
  const textColor = isActive ? solutionTextColor(color, currentTheme) : currentTheme.colors.texts.inputText;
  return (
    <View onLayout={({ nativeEvent }) => onWidth?.(id, nativeEvent.layout.width)}>
      <Pressable
        testID="footer-application"
        accessibilityRole="tab"
        aria-selected={isActive}
        disabled={isDisabled || solutionStore.isLoading}
        // Without its tab stop, the pressed button might lose the focus: browsers then lay out the page at once to check.
        tabIndex={0}
        onPress={() => onApplicationPress(id)}
        // A long press drags the name. Without a handler for it, releasing would count as a press and open the application.
        onLongPress={isSortable ? () => {} : undefined}
        style={styles.button}
      >
        <View style={[styles.name, isActive && { borderBottomColor: color }]}>
          <MediumFont
            maxFontSizeMultiplier={COMPACT_FONT_SCALE}
            numberOfLines={1}
            style={[styles.text, { color: textColor }]}
          >
            {name}
          </MediumFont>
        </View>
      </Pressable>
    </View>
  );
});
