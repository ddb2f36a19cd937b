import { computed, makeObservable, observable, runInAction } from 'mobx';
import { computedFn } from 'mobx-utils';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import type { StructureLayout } from '@/model/solutions/StructureLayout';
import { getStores } from '@/stores/getStores';
import { isEmpty } from '@/utils/isEmpty';
import { isEqual } from '@/utils/lists';
import { getVisibleSections, type VisibleSections } from '../layout/getVisibleSections';

export type FieldValues = Readonly<Record<string, unknown>>;

/** Gives the message for a value that a field does not accept. */
export type FieldCheck = (field: FieldModel, value: unknown, isChanged: boolean) => string | undefined;

interface Options {
  /** What the form starts with: the loaded record, or the values of a new one. */
  values: FieldValues;
  applicationId: string;
  structure: readonly FieldModel[];
  layout?: StructureLayout;
  check?: FieldCheck;
}

/** An empty field may be held as nothing, as an empty text, or as a list or an object without members. */
function isSameValue(a: unknown, b: unknown): boolean {
  const isBlank = (value: unknown) =>
    value === undefined || value === '' || (typeof value === 'object' && isEmpty(value));
  return (isBlank(a) && isBlank(b)) || isEqual(a, b);
}

/**
 * One record being edited: the member's changes lie over the stored values. Views observe single values, so
 * that a change draws only what shows it. The values live as long as the form, whatever is on screen.
 */
export class RecordForm {
  private readonly stored = observable.map<string, unknown>(undefined, { deep: false });
  private readonly changes = observable.map<string, unknown>(undefined, { deep: false });
  private readonly check: FieldCheck;
  private readonly applicationId: string;
  private structure: readonly FieldModel[];
  private layout: StructureLayout | undefined;
  isSubmitting = false;

  /** The message of a field whose value is not accepted; nothing for a hidden field. */
  getError = computedFn((slug: string): string | undefined => {
    const field = this.fieldsBySlug.get(slug);
    if (!field || this.hiddenFields.has(slug)) return undefined;
    return this.check(field, this.getValue(slug), this.isChanged(slug));
  });

  /** The form's values as a record. Whoever reads a key of it observes that value alone. */
  readonly record: RecordModel = new Proxy({} as RecordModel, {
    get: (_target, slug) => (typeof slug === 'string' ? this.getValue(slug) : undefined),
    has: (_target, slug) => typeof slug === 'string' && (this.changes.has(slug) || this.stored.has(slug)),
  });

  constructor({ values, applicationId, structure, layout, check = () => undefined }: Options) {
    this.check = check;
    this.applicationId = applicationId;
    this.structure = structure;
    this.layout = layout;
    this.stored.replace(values);
    makeObservable<this, 'structure' | 'layout' | 'fieldsBySlug' | 'visibility'>(this, {
      structure: observable.ref,
      layout: observable.ref,
      isSubmitting: observable,
      fieldsBySlug: computed,
      visibility: computed,
      hasChanges: computed,
      isValid: computed,
    });
  }

  private get fieldsBySlug(): ReadonlyMap<string, FieldModel> {
    return new Map(this.structure.map((field) => [field.slug, field]));
  }

  private get visibility(): VisibleSections {
    const { applicationId, structure } = this;
    return getVisibleSections(this.layout, this.record, { applicationId, structure, stores: getStores() });
  }

  get visibleSections(): VisibleSections['normalizedSections'] {
    return this.visibility.normalizedSections;
  }

  get hiddenFields(): ReadonlySet<string> {
    return this.visibility.hiddenFields;
  }

  get hasChanges(): boolean {
    return this.changes.size > 0;
  }

  get isValid(): boolean {
    return this.structure.every((field) => !this.getError(field.slug));
  }

  /** All values, for a new record. */
  get values(): FieldValues {
    return { ...Object.fromEntries(this.stored), ...Object.fromEntries(this.changes) };
  }

  /** What a save sends. */
  get changedValues(): FieldValues {
    return Object.fromEntries(this.changes);
  }

  getValue(slug: string): unknown {
    return this.changes.has(slug) ? this.changes.get(slug) : this.stored.get(slug);
  }

  isChanged(slug: string): boolean {
    return this.changes.has(slug);
  }

  /** Writes what the member chose. Choosing the stored value again takes the change back. */
  setValue(slug: string, value: unknown) {
    runInAction(() => {
      if (isSameValue(value, this.stored.get(slug))) this.changes.delete(slug);
      else this.changes.set(slug, value);
    });
  }

  /** Writes values that are not the member's doing: they count as stored, and never replace a change. */
  setStoredValues(values: FieldValues) {
    runInAction(() => {
      for (const [slug, value] of Object.entries(values)) this.stored.set(slug, value);
    });
  }

  /** Takes over the fields and the layout when somebody changed them. Changes of the member stay. */
  updateFields(structure: readonly FieldModel[], layout: StructureLayout | undefined) {
    runInAction(() => {
      this.structure = structure;
      this.layout = layout;
    });
  }

  /** Drops what the member changed. */
  reset() {
    this.changes.clear();
  }

  /** Runs the action when every value is accepted, and only one at a time. */
  async submit<Result>(action: () => Promise<Result>): Promise<Result | undefined> {
    if (this.isSubmitting || !this.isValid) return undefined;
    runInAction(() => (this.isSubmitting = true));
    try {
      return await action();
    } finally {
      runInAction(() => (this.isSubmitting = false));
    }
  }
}
