import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { CommentSection } from '@/model/records/CommentModel';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowDownSmallIcon } from '@/ui/icons/icons';
import { useDialogTitleId } from '@/ui/sheets/dialogTitle';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { readableColor } from '@/ui/theme/readableColor';
import { ExtraSmallFont, MediumBoldFont } from '@/ui/theme/typography';
import { TopBar, useTopBarColors } from '../TopBar';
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

const useStyles = makeStyles(() => ({
  section: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    minHeight: 44,
    gap: 8,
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

export function NavigationBar({ value = 0, isCommentModal = false, shouldOpenAll = false }: Props) {
  const { t } = useTranslation();
  if (isCommentModal) return <TopBar title={t('comments.nav-bar.comment')} />;
  return (
    <TopBar>
      <NavigationItem value={value} shouldOpenAll={shouldOpenAll} />
    </TopBar>
  );
}

/** The current section; a press opens the list of sections. */
const NavigationItem = observer(function NavigationItem({
  value,
  shouldOpenAll,
}: {
  value: number;
  shouldOpenAll: boolean;
}) {
  const styles = useStyles();
  const { solutionColor, color, theme } = useTopBarColors();
  const { t } = useTranslation();
  const titleId = useDialogTitleId();
  const { commentStore } = useStores();
  const [isFilterVisible, setIsFilterVisible] = useState(false);
  const { title } = commentFilterOptions.find(({ section }) => section === commentStore.section)!;

  useEffect(() => {
    if (shouldOpenAll) commentStore.changeSection(CommentSection.all);
  }, [commentStore, shouldOpenAll]);

  return (
    <>
      <Touchable testID="comments-section" onPress={() => setIsFilterVisible(true)} style={styles.section}>
        <MediumBoldFont
          id={titleId}
          numberOfLines={1}
          maxFontSizeMultiplier={COMPACT_FONT_SCALE}
          style={[styles.title, { color }]}
        >
          {t(title)}
        </MediumBoldFont>
        <View style={[styles.badge, { backgroundColor: color }]}>
          <ExtraSmallFont
            maxFontSizeMultiplier={1}
            style={[styles.count, { color: readableColor(solutionColor, theme, color) }]}
          >
            {value}
          </ExtraSmallFont>
        </View>
        <ArrowDownSmallIcon fill={color} />
      </Touchable>
      <FilterCommentsModal isVisible={isFilterVisible} onClose={() => setIsFilterVisible(false)} />
    </>
  );
});
