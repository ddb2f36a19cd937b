import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import { selectedFieldItem } from '@/model/reports/fieldsToDisplay';
import { SortDirection } from '@/model/reports/SortDirection';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import { ViewControlType } from '@/model/reports/ViewControlType';
import { ModalScreens, SolutionScreens } from '@/navigation/routes';
import type { LinkedRecordFilter } from '@/report-engine/linkedRecordFilter';
import { AddFilterIcon, ArrowDownIcon, ViewsIcon } from '@/ui/icons/icons';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ReportSettingsRender } from '@/ui/lists/ReportSettingsRender';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { CustomModal } from '@/ui/sheets/CustomModal';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { filterMap } from '@/utils/lists';

/** The display settings of a linked-record field: the fields on the cards, and the sort order. */
export interface LinkedRecordView {
  visibleFields: string[];
  rules: SortRuleModel[];
}

type Props = {
  isVisible: boolean;
  onClose: () => void;
  structure: readonly FieldModel[];
  view: LinkedRecordView;
  onChange: (changes: Partial<LinkedRecordView>) => void;
  filter: LinkedRecordFilter | undefined;
};

const byTitle: SortRuleModel = { field: 'title', direction: SortDirection.asc };

const useStyles = makeStyles(() => ({ rows: { padding: 16, gap: 12 } }));

export const FieldToDisplaySettings = observer(function FieldToDisplaySettings(props: Props) {
  const { isVisible, onClose, structure, view, onChange, filter } = props;
  const styles = useStyles();
  const { t } = useTranslation();
  const openSheet = useOpenSheet();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  const getLabel = (slug: string) => selectedFieldItem(structure, slug)?.label;
  const titles = (slugs: readonly string[]) => filterMap(slugs, getLabel).map((title) => ({ title }));

  const chooseFields = () =>
    openSheet(SolutionScreens.fieldToDisplay, {
      visibleFields: view.visibleFields,
      // Every card shows the title, so it comes first.
      structure: [...structure].sort((a, b) => Number(b.slug === 'title') - Number(a.slug === 'title')),
      onDone: (visibleFields: string[]) => onChange({ visibleFields }),
    });
  const chooseOrder = () =>
    openSheet(ModalScreens.sortModal, {
      fieldsStructure: structure,
      title: t('toolbar.sort'),
      headerLeftButton: 'back',
      headerRightButton: 'done',
      sortFields: view.rules.length > 0 ? view.rules : [byTitle],
      abilityToAddNewSort: true,
      hasClearButton: true,
      isDraft: true,
      onSubmit: (rules: SortRuleModel[]) => onChange({ rules }),
      type: ViewControlType.Sort,
    });

  return (
    <CustomModal visibilityTrigger={isVisible} shouldBeFullScreen>
      <ModalHeader title={t('linked-record.settings')} leftComponent="none" onClose={onClose} />
      <HeaderDivider />
      <View style={styles.rows}>
        <ReportSettingsRender
          item={{
            name: t('toolbar.fields'),
            icon: <ViewsIcon size={18} fill={color} />,
            descriptionItems: titles(view.visibleFields),
            onPress: chooseFields,
          }}
        />
        <ReportSettingsRender
          item={{
            name: t('toolbar.sort'),
            icon: <ArrowDownIcon size={18} fill={color} />,
            descriptionItems: filterMap(view.rules, ({ field, direction }) => {
              const title = getLabel(field);
              return title ? { title, isAscending: direction === SortDirection.asc } : undefined;
            }),
            onPress: chooseOrder,
          }}
        />
        <ReportSettingsRender
          item={{
            name: t('toolbar.filter'),
            icon: <AddFilterIcon size={18} fill={color} />,
            descriptionItems: titles(filter?.fields.map(({ field }) => field) ?? []),
            comingSoon: true,
            comingSoonText: t('common.web-only'),
          }}
        />
      </View>
    </CustomModal>
  );
});
