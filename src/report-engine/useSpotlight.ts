import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import type { ReportModel } from '@/model/reports/ReportModel';
import type { SpotlightItem } from '@/model/reports/SpotlightItem';
import type { SpotlightRuleModel } from '@/model/reports/SpotlightRuleModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import type { Records } from './pipeline/keepBeside';
import { getSpotlightItems } from './spotlightItems';

function getRules({ state }: ReportModel): readonly SpotlightRuleModel[] {
  return state?.spotlightWindow?.spotlights ?? [];
}

/** Recomputes the colours of the report's highlighting rules, for all records of the application. */
export function setupSpotlightObjectItems(
  { id: applicationId, structure }: ApplicationModel,
  report: ReportModel,
) {
  const stores = getStores();
  const records = stores.solutionRecordsStore.getRecords(applicationId);
  const context = { applicationId, structure, stores };
  stores.spotlightItemsStore.set(report.id, getSpotlightItems(records, getRules(report), context));
}

/** Updates the colours of the given records after they have changed. */
export function updateSpotlight(
  { id: applicationId, structure }: ApplicationModel,
  report: ReportModel,
  records: Records,
) {
  const rules = getRules(report);
  if (rules.length === 0) return;
  const stores = getStores();
  const items = getSpotlightItems(records, rules, { applicationId, structure, stores });
  const ids = records.map((record) => record.id);
  stores.spotlightItemsStore.update(report.id, ids, items);
}

export function updateRecordSpotlight(
  application: ApplicationModel,
  report: ReportModel,
  record: RecordModel,
) {
  updateSpotlight(application, report, [record]);
}

/** The colours of the current report's highlighting rules. */
export function useSpotlight() {
  const { applicationId, reportId } = useSolutionIdContext();
  const { reportStore, spotlightItemsStore } = useStores();

  return {
    getSpotlightObjectItems: (
      records: Records,
      rules: readonly SpotlightRuleModel[],
      structure: readonly FieldModel[],
    ) => getSpotlightItems(records, rules, { applicationId, structure, stores: getStores() }),

    setupSpotlightObjectItems: (
      application: ApplicationModel,
      report = reportStore.getCurrentReport(reportId),
    ) => setupSpotlightObjectItems(application, report),

    /** The colour of the whole record. */
    row: (recordId: string): SpotlightItem | undefined =>
      spotlightItemsStore.getRecordItem(reportId, recordId),

    /** The colour of one value of the record. */
    field: (recordId: string, slug: string): SpotlightItem | undefined =>
      spotlightItemsStore.getFieldItem(reportId, recordId, slug),
  };
}
