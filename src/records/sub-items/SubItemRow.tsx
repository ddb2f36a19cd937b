import { Animated, View } from 'react-native';
import { Fields } from '@/cells/Fields';
import type { SubItem } from '@/fields/configs/SubItemsFieldConfig';
import { plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import type { FieldModel } from '@/model/fields/FieldModel';
import { traitsOf } from '@/model/fields/fieldTypes';
import { getFieldValue } from '@/model/reports/filterFields';
import { useActionSheet } from '@/platform/useActionSheet';
import { RowButton } from '@/ui/lists/RowActions';
import { SwipeableRow } from '@/ui/lists/SwipeableRow';
import { SmallFont } from '@/ui/theme/typography';
import { defineWidth } from './defineWidth';
import { useStyles } from './SubItemsGrid.styles';

type Props = {
  item: SubItem;
  /** The row's index in the list. */
  index: number;
  /** The column with the items' names; without it, rows have no caption. */
  titleColumn?: FieldModel;
  /** May be parts of compound columns. */
  columns: readonly FieldModel[];
  structure: readonly FieldModel[];
  recordId: string;
  scrollX: Animated.Value;
  canDelete: boolean;
  isScrollable: boolean;
  onPress?: () => void;
  onDelete: () => void;
  onActionsShown: () => void;
};

export function SubItemRow(props: Props) {
  const { item, index, titleColumn, columns, structure, recordId, scrollX, ...row } = props;
  const styles = useStyles();
  const { t } = useTranslation();
  const { showActionSheetWithOptions } = useActionSheet();

  const askToDelete = (close: () => void) =>
    showActionSheetWithOptions(
      {
        title: t('record-edit.delete-field.title'),
        message: t('field-types.subItems.delete-dialog.sub-item.message', { $itemIndex: index + 1 }),
        options: [t('field-types.subItems.delete-dialog.sub-item.confirm-button'), t('common.cancel')],
        destructiveButtonIndex: 0,
        cancelButtonIndex: 1,
      },
      (choice) => {
        if (choice !== 0) return;
        close();
        row.onDelete();
      },
    );

  const name = plainText(item.name) || t('field-types.subItems.add-edit-modal-title', { count: index + 1 });
  const renderCell = (column: FieldModel) => (
    <Fields
      type={column.field_type}
      slug={column.slug}
      recordId={recordId}
      fieldValue={getFieldValue(column.slug, structure, item)}
      params={column.params}
      editable={false}
      numberOfLines={1}
    />
  );
  return (
    <SwipeableRow
      name={name}
      isEnabled={row.canDelete}
      isInSideScroller={row.isScrollable}
      actionWidth={84}
      actions={[
        {
          title: t('common.delete'),
          color: ColorsMaterialPalette.red[400],
          testID: 'sub-item-button-delete',
          onPress: askToDelete,
        },
      ]}
      onOpen={row.onActionsShown}
    >
      <RowButton
        testID="sub-item-row"
        // Its name is all of its text, which may lack the name of the item.
        accessibilityLabel={titleColumn && item.name ? undefined : name}
        onPress={row.onPress}
        style={styles.row}
      >
        {titleColumn ? (
          // The name stays visible while the columns scroll horizontally.
          <Animated.View style={[styles.caption, { transform: [{ translateX: scrollX }] }]}>
            {traitsOf(titleColumn.field_type).isPlainText ? (
              <SmallFont numberOfLines={1} style={styles.captionText}>
                {plainText(item.name)}
              </SmallFont>
            ) : (
              <View style={{ width: defineWidth(titleColumn.field_type) }}>{renderCell(titleColumn)}</View>
            )}
          </Animated.View>
        ) : null}
        <View pointerEvents="none" style={styles.cells}>
          {columns.map((column) => (
            <View
              key={column.slug}
              style={[styles.cell, { width: defineWidth(column.field_type, column.params.scale) }]}
            >
              {renderCell(column)}
            </View>
          ))}
        </View>
      </RowButton>
    </SwipeableRow>
  );
}
