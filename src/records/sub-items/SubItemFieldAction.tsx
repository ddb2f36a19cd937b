import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Actions } from '@/model/fields/subItems';
import { SortDirection } from '@/model/reports/SortDirection';
import { useParams } from '@/navigation/useParams';
import { useActionSheet } from '@/platform/useActionSheet';
import { ArrowRight } from '@/ui/icons/ArrowRight';
import {
  AddFilterIcon,
  ArrowDownIcon,
  ArrowUpIcon,
  MinusCircleIcon,
  PlusCircleIcon,
  RemoveIcon,
  SettingIcon,
} from '@/ui/icons/icons';
import { ActionListItem } from '@/ui/lists/ActionListItem';
import { HeaderDivider, ThinDivider } from '@/ui/lists/dividers';
import { RoundBox } from '@/ui/lists/RoundBox';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

const { asc, desc } = SortDirection;

const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  rows: { paddingHorizontal: 16, paddingVertical: 8 },
  divider: { marginVertical: 8 },
}));

/** The menu of one column of a sub-items field. The opener runs the selected action. */
export const SubItemFieldAction = observer(function SubItemFieldAction() {
  const styles = useStyles();
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { showActionSheetWithOptions } = useActionSheet();
  const { adaptiveSolutionColor: color, theme } = useAdaptiveSolutionColor();
  const params = useParams('subItemFieldAction');
  const { handleAction, isOnCreateField, removeAvailable, sortTitles } = params;
  const [direction, setDirection] = useState(params.sortDirection);

  const choose = (action: Actions) => {
    handleAction(action);
    navigation.goBack();
  };
  const finish = () => {
    if (direction === params.sortDirection) navigation.goBack();
    else if (direction === undefined) choose(Actions.SORT_CLEAR);
    else choose(direction === asc ? Actions.SORT_ASC : Actions.SORT_DESC);
  };
  const askToDelete = () =>
    showActionSheetWithOptions(
      {
        title: t('record-edit.delete-field.title'),
        message: t('field-types.subItems.delete-dialog.field.message', {
          $fieldName: params.targetFieldName,
          $parentField: params.parentFieldName,
        }),
        options: [t('record-edit.delete-field.confirm'), t('common.cancel')],
        destructiveButtonIndex: 0,
        cancelButtonIndex: 1,
      },
      (choice) => {
        if (choice === 0) choose(Actions.DELETE);
      },
    );

  const renderSort = (value: SortDirection, Icon: typeof ArrowUpIcon) => (
    <ActionListItem
      testID={`sub-items-sort-${value}`}
      isPressed={direction === value}
      item={{
        title: sortTitles[value].title,
        icon: <Icon fill={color} />,
        onPress: () => setDirection(direction === value ? undefined : value),
      }}
      rightComponent={direction === value ? <RoundBox selected color={color} /> : null}
    />
  );
  const { error } = theme.colors.main;
  return (
    <View style={styles.screen}>
      <ModalHeader
        title={t('field-types.subItems.fields-action.title')}
        leftComponent="none"
        rightComponent="done"
        rightComponentAction={finish}
      />
      <HeaderDivider />
      <ScrollView contentContainerStyle={styles.rows}>
        {renderSort(asc, ArrowDownIcon)}
        {renderSort(desc, ArrowUpIcon)}
        {params.shouldDisplayFilter ? (
          <ActionListItem
            item={{
              title: t('solutions.fields.add-filter'),
              icon: <AddFilterIcon fill={color} />,
              onPress: () => choose(Actions.FILTER),
            }}
            rightComponent={<ArrowRight />}
          />
        ) : null}
        <ActionListItem
          isDisabled={!removeAvailable}
          item={{
            title: t('solutions.fields.remove-from-display'),
            icon: <MinusCircleIcon fill={color} />,
            onPress: () => choose(Actions.REMOVE_FROM_DISPLAY),
          }}
        />
        <ThinDivider style={styles.divider} />
        <ActionListItem
          isDisabled
          item={{ title: t('solutions.fields.modify-field-settings'), icon: <SettingIcon fill={color} /> }}
          rightComponent={<ArrowRight />}
        />
        {isOnCreateField ? null : (
          <ActionListItem
            item={{
              title: t('solutions.fields.add-new-field'),
              icon: <PlusCircleIcon fill={color} />,
              onPress: () => choose(Actions.ADD_NEW_FIELD),
            }}
            rightComponent={<ArrowRight />}
          />
        )}
        {params.isPart ? null : (
          <>
            <ThinDivider style={styles.divider} />
            <ActionListItem
              isDisabled={!removeAvailable}
              item={{
                title: t('solutions.fields.delete-field'),
                icon: <RemoveIcon fill={error} />,
                activeColor: error,
                onPress: isOnCreateField ? () => choose(Actions.DELETE) : askToDelete,
              }}
            />
          </>
        )}
      </ScrollView>
    </View>
  );
});
