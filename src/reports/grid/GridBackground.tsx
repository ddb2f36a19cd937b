/*
 * Fills the place of the rows when a report has nothing to show. With a filter it hands over to
 * `NoRecordsFound`; otherwise it draws a picture and a text, plus a hint on creating the first
 * record for members who can do so on this screen.
 */
import { observer } from 'mobx-react-lite';
import { useWindowDimensions, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useIsFiltered } from '@/report-engine/useIsFiltered';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { Illustration } from '@/ui/icons/illustrations';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumBoldFont, SmallFont } from '@/ui/theme/typography';
import { NoRecordsFound } from './NoRecordsFound';
import { TextPlusIcon } from './TextPlusIcon';

/**
 * The picture's size outside screen mode, where the window's dimensions do not tell how much room
 * there is.
 */
const MODULE_PICTURE = 200;

const useStyles = makeStyles(({ colors }) => ({
  column: { alignItems: 'center', paddingTop: 16 },
  title: { marginTop: 15, lineHeight: 24 },
  hint: { marginTop: 5, lineHeight: 20, textAlign: 'center', opacity: 0.8, color: colors.texts.gray },
}));

/** The background of a report that shows no records: its table is empty, or its filter matches none. */
export const GridBackground = observer(function GridBackground() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { isScreenMode } = useCurrentSolution();
  const { permissions } = useWorkspacePermissions();
  const window = useWindowDimensions();
  const isFiltered = useIsFiltered();
  // This return has to stay below all the hooks: above one of them, switching a filter on or off
  // would change the number of hooks called, which React does not allow.
  if (isFiltered) return <NoRecordsFound />;
  // The smaller limit wins, so the picture fits both orientations: a window of 400 by 800 gives
  // min(180, 280) = 180, and one of 1000 by 600 gives min(450, 210) = 210.
  const pictureSize = isScreenMode ? Math.min(window.width * 0.45, window.height * 0.35) : MODULE_PICTURE;
  return (
    <View testID="empty-grid" style={[styles.column, { width: isScreenMode ? window.width : 'auto' }]}>
      <Illustration sign="table" size={pictureSize} />
      <MediumBoldFont style={styles.title}>{t('solutions.grid-view.no-records')}</MediumBoldFont>
      {isScreenMode && permissions.canAddRecord ? (
        <>
          <SmallFont style={styles.hint}>
            {t('solutions.grid-view.tap-the')}
            <TextPlusIcon />
            {t('solutions.grid-view.button-create-the')}
          </SmallFont>
          <SmallFont style={styles.hint}>{t('solutions.grid-view.first-one')}</SmallFont>
        </>
      ) : null}
    </View>
  );
});
