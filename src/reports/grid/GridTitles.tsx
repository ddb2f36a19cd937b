import { observer } from 'mobx-react-lite';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { FieldActions } from '@/model/fields/FieldActions';
import type { FieldModel } from '@/model/fields/FieldModel';
import { Modal } from '@/model/records/Modal';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { useFontScale } from '@/ui/hooks/useFontScale';
import { useIsPainted } from '@/ui/hooks/useIsPainted';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { makeStyles } from '@/ui/theme/makeStyles';
import { COLUMN_GAP, getColumnWidth, GRID_GUTTER, TITLE_SLUG, TITLES_HEIGHT } from './gridGeometry';
import { GridHeader } from './GridHeader';
import { NewFieldButton } from './NewFieldButton';

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  row: {
    flexDirection: 'row',
    gap: COLUMN_GAP,
    minWidth: '100%',
    paddingLeft: GRID_GUTTER,
    borderTopWidth: 2,
    borderTopColor: isLightTheme ? colors.container.pillBackground : colors.dividers.headerDivider,
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorBackground,
  },
  headerShadow: { boxShadow: '0 4px 8px rgba(0, 0, 0, 0.1)', elevation: 3 },
}));

interface Props {
  /** Makes the headers scrollable on their own, when there are no rows to scroll with. */
  isScrollableTitles?: boolean;
}

/** The first columns, as many as fit. */
function takeColumns(columns: FieldModel[], width: number): FieldModel[] {
  let left = GRID_GUTTER;
  return columns.filter((field) => {
    const isInSight = left < width;
    left += getColumnWidth(field) + COLUMN_GAP;
    return isInSight;
  });
}

/** The column headers. */
export const GridTitles = observer(function GridTitles({ isScrollableTitles = false }: Props) {
  const styles = useStyles();
  const isTablet = useIsTablet();
  const fontScale = useFontScale();
  const { applicationListStore, fieldEditorModalStore, fieldStore } = useStores();
  const { applicationId, reportId, currentReport, isScreenMode } = useCurrentSolution();
  const { permissions } = useWorkspacePermissions();
  const visibleFields = applicationListStore.visibleItems(applicationId, reportId);
  const columns = visibleFields.filter((field) => field.slug !== TITLE_SLUG);
  const { width } = useWindowDimensions();
  const isPainted = useIsPainted();
  const slugCount = currentReport.state?.fieldsWindow?.visibleFields.length ?? 0;

  // With fewer visible fields, there is room for a wide button.
  const fewFields = isTablet ? 6 : 2;

  const openFieldActions = (slug: string) => {
    fieldStore.setCurrentFieldSlug(slug);
    fieldEditorModalStore.setFieldEditorModal(Modal.fieldsAction);
  };
  const addField = () => {
    fieldStore.handleModal(Modal.fieldTypes);
    fieldStore.setCurrentFieldAction(FieldActions.addNewField);
  };

  const titles = (
    <View
      role="row"
      testID="header-grid-title"
      style={[styles.row, styles.headerShadow, { height: TITLES_HEIGHT * fontScale }]}
    >
      {(isPainted ? columns : takeColumns(columns, width)).map((field, index) => (
        <GridHeader
          key={field.slug}
          field={field}
          column={index + 2}
          isFirstColumn={index === 0}
          onPress={isScreenMode ? openFieldActions : undefined}
        />
      ))}
      {permissions.canEditSolution && isScreenMode ? (
        <View role="cell">
          <NewFieldButton
            isFirstElement={visibleFields.length === 1}
            isFullWidth={slugCount < fewFields}
            onPress={addField}
          />
        </View>
      ) : null}
    </View>
  );
  if (!isScrollableTitles) return titles;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={{ flexGrow: 0 }}
      contentContainerStyle={{ minWidth: '100%' }}
    >
      {titles}
    </ScrollView>
  );
});
