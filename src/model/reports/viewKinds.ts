import type { ReportView } from './ReportView';

/** The static properties of a view kind. Its component is in the register of `getReportViewContainer.ts`. */
export interface ViewKind {
  /** The maximum number of group levels. */
  maxGroups: number;
  /** The view settings offer grouping. */
  offersGroups?: true;
  /** Shows the fields that are selected in the view settings. */
  hasFields?: true;
  /** Shows cards, whose size can be changed. */
  hasCards?: true;
  /** Shows rows, whose height can be changed. */
  hasRows?: true;
  /** Has a button that adds a record. */
  takesNewRecords?: true;
  /** Offered for new reports, in the order of this record. */
  isOffered?: true;
  /** Cannot be changed into another view kind. */
  isFixed?: true;
  /** The view kind that is rendered instead. */
  shownAs?: ReportView;
}

const viewKinds: Readonly<Record<ReportView, ViewKind>> = {
  grid: {
    maxGroups: 3,
    offersGroups: true,
    hasFields: true,
    hasRows: true,
    takesNewRecords: true,
    isOffered: true,
  },
  card: {
    maxGroups: 3,
    offersGroups: true,
    hasFields: true,
    hasCards: true,
    takesNewRecords: true,
    isOffered: true,
  },
  kanban: { maxGroups: 0, hasFields: true, hasCards: true, takesNewRecords: true, isOffered: true },
  calendar: { maxGroups: 1, offersGroups: true, takesNewRecords: true, isOffered: true },
  map: { maxGroups: 1, offersGroups: true, takesNewRecords: true, isOffered: true },
  timeline: { maxGroups: 3, shownAs: 'grid' },
  chart: { maxGroups: 3, shownAs: 'grid' },
  dashboard: { maxGroups: 3, isFixed: true },
  form: { maxGroups: 0, hasFields: true, hasRows: true, isFixed: true },
};

const unknownKind: ViewKind = { maxGroups: 0 };

/** Returns no special properties for view kinds that only a newer platform knows. */
export function viewKindOf(view: ReportView): ViewKind {
  return viewKinds[view] ?? unknownKind;
}

/** The view kinds of which a report can be created. */
export const offeredViews = (Object.keys(viewKinds) as ReportView[]).filter(
  (view) => viewKinds[view].isOffered,
);
