import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import type { ReportModel } from '@/model/reports/ReportModel';
import type { SpotlightItem, SpotlightItems } from '@/model/reports/SpotlightItem';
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

/**
 * Updates the colours after records changed. Removes their previous colours first, because they may no longer
 * match a rule.
 */
export function updateSpotlight(
  { id: applicationId, structure }: ApplicationModel,
  report: ReportModel,
  records: Records,
) {
  const rules = getRules(report);
  if (rules.length === 0) return;
  const stores = getStores();
  const { spotlightItemsStore } = stores;
  const ids = new Set(records.map((record) => record.id));
  const items: SpotlightItems = {};
  for (const item of Object.values(spotlightItemsStore.get(report.id))) {
    if (!ids.has(item.recordId)) items[item.value] = item;
  }
  const own = getSpotlightItems(records, rules, { applicationId, structure, stores });
  spotlightItemsStore.set(report.id, Object.assign(items, own));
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
