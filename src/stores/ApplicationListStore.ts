import { comparer, makeAutoObservable, observable } from 'mobx';
import { computedFn } from 'mobx-utils';
import type { FieldModel } from '@/model/fields/FieldModel';
import { getFieldsWithNestedFieldsDictionary, hiddenFields } from '@/model/reports/filterFields';
import { defaultApplication, type ApplicationModel } from '@/model/solutions/ApplicationModel';
import type { StructureLayout } from '@/model/solutions/StructureLayout';
import { filterMap, isEqual } from '@/utils/lists';
import { getStores } from './getStores';
import { askFor } from './missing';

/** Most changes of a report do not affect its fields: comparing them prevents re-rendering. */
const sameFields = { equals: comparer.shallow };

/** Applications are often loaded again, for example after each reconnect: only what has changed is to re-render. */
function keepEqualParts(held: ApplicationModel | undefined, loaded: ApplicationModel): ApplicationModel {
  if (!held) return loaded;
  const heldFields = new Map(held.structure.map((field) => [field.slug, field]));
  const keep = <Part>(part: Part | undefined, next: Part) => (part && isEqual(part, next) ? part : next);
  return {
    ...loaded,
    structure: loaded.structure.map((field) => keep(heldFields.get(field.slug), field)),
    structure_layout: keep(held.structure_layout, loaded.structure_layout),
  };
}

/** The loaded applications of all solutions. They are immutable: replace them instead of changing them. */
export class ApplicationListStore {
  applications = new Map<string, ApplicationModel>();
  isLoading = false;
  /** Distinguishes system applications from a member's own application with the same name, such as "Teams". */
  private systemApplicationIds: ReadonlySet<string> = new Set();

  /** Fields and parts of compound fields, by slug or address. */
  fieldBySlug = computedFn((applicationId: string) =>
    getFieldsWithNestedFieldsDictionary(this.getCurrentApplication(applicationId).structure, false),
  );

  /** Like `fieldBySlug`, but labels of parts include the label of their field. */
  filterFieldsBySlug = computedFn((applicationId: string) =>
    getFieldsWithNestedFieldsDictionary(this.getCurrentApplication(applicationId).structure),
  );

  sortFilterAvailableFields = computedFn((applicationId: string) =>
    this.getCurrentApplication(applicationId).structure.filter((field) => !hiddenFields.includes(field.slug)),
  );

  /** The columns of a report, including hidden fields. */
  gridStructure = computedFn((applicationId: string, reportId: string) => {
    const fields = this.topLevelFields(applicationId);
    const report = getStores().reportStore.getCurrentReport(reportId);
    // Others may have stored a column twice.
    const slugs = new Set(report.state?.fieldsWindow?.visibleFields);
    return filterMap([...slugs], (slug) => fields.get(slug));
  }, sameFields);

  visibleItems = computedFn(
    (applicationId: string, reportId: string) =>
      this.gridStructure(applicationId, reportId).filter((field) => !field.params.hidden),
    sameFields,
  );

  private topLevelFields = computedFn(
    (applicationId: string) =>
      new Map(this.getCurrentApplication(applicationId).structure.map((field) => [field.slug, field])),
  );

  constructor() {
    makeAutoObservable<this, 'systemApplicationIds' | 'topLevelFields'>(
      this,
      {
        applications: observable.shallow,
        systemApplicationIds: observable.ref,
        fieldBySlug: false,
        filterFieldsBySlug: false,
        sortFilterAvailableFields: false,
        gridStructure: false,
        visibleItems: false,
        topLevelFields: false,
        isSystemApplication: false,
      },
      { autoBind: true },
    );
  }

  get getApplicationArray(): ApplicationModel[] {
    return [...this.applications.values()];
  }

  /** The system application with the workspace's teams. */
  get getTeamApplication(): ApplicationModel | undefined {
    return this.findSystemApplication('Teams');
  }

  /** The system application with the workspace's members. */
  get getMembersApplication(): ApplicationModel | undefined {
    return this.findSystemApplication('Members');
  }

  getCurrentApplication(applicationId: string): ApplicationModel {
    return this.applications.get(applicationId) ?? defaultApplication;
  }

  /** The application, if this device knows it. One that it does not know may be new, and is asked for. */
  findApplication(applicationId: string): ApplicationModel | undefined {
    const application = this.applications.get(applicationId);
    if (!application) askFor('application', applicationId);
    return application;
  }

  getFirstCurrentApplicationId(solutionId: string): string {
    return this.getApplicationArray.find((application) => application.solution === solutionId)?.id ?? '';
  }

  getField(applicationId: string, slug: string): FieldModel | undefined {
    return this.topLevelFields(applicationId).get(slug);
  }

  setIsLoading(isLoading: boolean) {
    this.isLoading = isLoading;
  }

  upsertApplication(application: ApplicationModel) {
    const held = this.applications.get(application.id);
    this.applications.set(application.id, keepEqualParts(held, application));
  }

  upsertApplications(applications: Record<string, ApplicationModel>) {
    Object.values(applications).forEach(this.upsertApplication);
  }

  /** Stores the workspace's system applications, such as "Teams" and "Members". */
  setSystemApplications(applications: ApplicationModel[]) {
    this.systemApplicationIds = new Set(applications.map((application) => application.id));
    applications.forEach(this.upsertApplication);
  }

  /** Whether it belongs to the workspace itself, and to none of its solutions. */
  isSystemApplication(applicationId: string): boolean {
    return this.systemApplicationIds.has(applicationId);
  }

  changeCurrentSolutionApplication(applicationId: string, application: ApplicationModel) {
    this.applications.set(applicationId, application);
  }

  partialApplicationUpdate(changes: Partial<ApplicationModel>) {
    if (changes.id) this.change(changes.id, () => changes);
  }

  /** Replaces the given fields of the application; returns its new structure. */
  updateApplicationField(applicationId: string, fields: FieldModel[]): FieldModel[] | null {
    const application = this.applications.get(applicationId);
    if (!application) return null;
    const changed = new Map(fields.map((field) => [field.slug, field]));
    const structure = application.structure.map((field) => changed.get(field.slug) ?? field);
    this.applications.set(applicationId, { ...application, structure });
    return structure;
  }

  updateCurrentApplicationField(field: FieldModel, applicationId: string) {
    this.updateApplicationField(applicationId, [field]);
  }

  updateStructureByIndex(index: number, field: FieldModel, applicationId: string) {
    this.change(applicationId, ({ structure }) => ({ structure: structure.toSpliced(index, 0, field) }));
  }

  updateStructureLayout(layout: StructureLayout, applicationId: string) {
    this.change(applicationId, () => ({ structure_layout: layout }));
  }

  /** Inserts a row: a pair of slugs, with an empty string for an empty cell. */
  updateStructureLayoutByIndex(index: number, row: string[], applicationId: string) {
    this.changeRows(applicationId, (rows) => rows.toSpliced(index, 0, row));
  }

  /** Inserts the new field in a row of its own after each row with the other field. */
  addToStructureAfterSlug(newSlug: string, afterSlug: string, applicationId: string) {
    this.changeRows(applicationId, (rows) =>
      rows.flatMap((row) => (row.includes(afterSlug) ? [row, [newSlug, '']] : [row])),
    );
  }

  /** If the deleted application is the current one, returns the one to show instead. */
  deleteApplication(currentApplicationId: string, applicationId: string): ApplicationModel | undefined {
    const application = this.applications.get(applicationId);
    if (!application) return undefined;
    this.applications.delete(applicationId);
    if (currentApplicationId !== applicationId) return undefined;
    return this.getCurrentApplication(this.getFirstCurrentApplicationId(application.solution));
  }

  forgetWorkspace() {
    this.applications.clear();
    this.systemApplicationIds = new Set();
  }

  private findSystemApplication(name: string): ApplicationModel | undefined {
    const candidates = this.getApplicationArray.filter((application) => application.name === name);
    return candidates.find(({ id }) => this.isSystemApplication(id)) ?? candidates[0];
  }

  private change(
    applicationId: string,
    getChanges: (application: ApplicationModel) => Partial<ApplicationModel>,
  ) {
    const application = this.applications.get(applicationId);
    if (application) this.applications.set(applicationId, { ...application, ...getChanges(application) });
  }

  private changeRows(applicationId: string, changeRows: (rows: string[][]) => string[][]) {
    this.change(applicationId, ({ structure_layout: layout }) => ({
      structure_layout: {
        ...layout,
        fifty_fifty: { ...layout.fifty_fifty, rows: changeRows(layout.fifty_fifty.rows) },
      },
    }));
  }
}
