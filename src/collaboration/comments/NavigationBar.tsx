import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { CommentSection } from '@/model/records/CommentModel';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowDownSmallIcon, BackIcon } from '@/ui/icons/icons';
import { getTextColorOn } from '@/ui/theme/colors';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { readableColor } from '@/ui/theme/readableColor';
import { ExtraSmallFont, MediumBoldFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { commentFilterOptions } from './commentSections';
import { FilterCommentsModal } from './FilterCommentsModal';

type Props = {
  /** The number in the badge. */
  value?: number;
  /** Shows a fixed title instead of the section. */
  isCommentModal?: boolean;
  /** Whether to start with all comments, for example to find a resolved one. */
  shouldOpenAll?: boolean;
};

const useStyles = makeStyles(({ colors }) => ({
  bar: { flexDirection: 'row', alignItems: 'center', height: 56, borderBottomWidth: 2 },
  dark: { backgroundColor: colors.materialColorPalette.colorSurface },
  back: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  center: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    gap: 8,
    // As wide as the back button, so that the title is centred in the bar.
    marginRight: 48,
  },
  title: { flexShrink: 1 },
  badge: {
    minWidth: 22,
    height: 22,
    paddingHorizontal: 5,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { fontWeight: '600' },
}));

export const NavigationBar = observer(function NavigationBar({
  value = 0,
  isCommentModal = false,
  shouldOpenAll = false,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { adaptiveSolutionColor: solutionColor, isLightTheme, theme } = useAdaptiveSolutionColor();
  const color = isLightTheme ? getTextColorOn(solutionColor) : theme.colors.main.light;
  const ground = isLightTheme ? { backgroundColor: solutionColor } : styles.dark;
  return (
    <View style={[styles.bar, ground, { borderBottomColor: solutionColor }]}>
      <Touchable
        testID="comments-back"
        accessibilityLabel={t('accessibility.back')}
        onPress={() => navigation.goBack()}
        style={styles.back}
      >
        <BackIcon color={color} />
      </Touchable>
      {isCommentModal ? (
        <View style={styles.center}>
          <MediumBoldFont accessibilityRole="header" style={{ color }}>
            {t('comments.nav-bar.comment')}
          </MediumBoldFont>
        </View>
      ) : (
        <NavigationItem
          value={value}
          color={color}
          badgeColor={readableColor(solutionColor, theme, color)}
          shouldOpenAll={shouldOpenAll}
        />
      )}
    </View>
  );
});

type ItemProps = { value: number; color: string; badgeColor: string; shouldOpenAll: boolean };

/** The current section; a press opens the list of sections. */
const NavigationItem = observer(function NavigationItem({
  value,
  color,
  badgeColor,
  shouldOpenAll,
}: ItemProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { commentStore } = useStores();
  const [isFilterVisible, setIsFilterVisible] = useState(false);
  const { title } = commentFilterOptions.find(({ section }) => section === commentStore.section)!;

  useEffect(() => {
    if (shouldOpenAll) commentStore.changeSection(CommentSection.all);
  }, [commentStore, shouldOpenAll]);

  return (
    <>
      <Touchable testID="comments-section" onPress={() => setIsFilterVisible(true)} style={styles.center}>
        <MediumBoldFont
          numberOfLines={1}
          maxFontSizeMultiplier={COMPACT_FONT_SCALE}
          style={[styles.title, { color }]}
        >
          {t(title)}
        </MediumBoldFont>
        <View style={[styles.badge, { backgroundColor: color }]}>
          <ExtraSmallFont maxFontSizeMultiplier={1} style={[styles.count, { color: badgeColor }]}>
            {value}
          </ExtraSmallFont>
        </View>
        <ArrowDownSmallIcon fill={color} />
      </Touchable>
      <FilterCommentsModal isVisible={isFilterVisible} onClose={() => setIsFilterVisible(false)} />
    </>
  );
});
