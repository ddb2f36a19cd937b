import { makeAutoObservable, observable } from 'mobx';
import type { AvailableFieldLimits, FieldLimits, SubItemsFieldLimits } from '@/model/fields/FieldLimits';

/** How many more fields can be added to the application and to the sub-items field being edited. */
export class FieldLimitsStore {
  limits: FieldLimits | undefined = undefined;
  availableFieldLimits: AvailableFieldLimits | undefined = undefined;
  /** The application whose fields are counted. A record of another one may be open in front of it. */
  countedApplicationId: string | undefined = undefined;
  /** Only set while a sub-items field is being edited. */
  subItemLimits: SubItemsFieldLimits | undefined = undefined;

  constructor() {
    makeAutoObservable(
      this,
      { limits: observable.ref, availableFieldLimits: observable.ref, subItemLimits: observable.ref },
      { autoBind: true },
    );
  }

  setLimits(limits: FieldLimits | undefined) {
    this.limits = limits;
  }

  setAvailableFieldLimits(
    counts: AvailableFieldLimits | undefined,
    applicationId = this.countedApplicationId,
  ) {
    this.availableFieldLimits = counts;
    this.countedApplicationId = applicationId;
  }

  setSubItemsLimits(counts: SubItemsFieldLimits) {
    this.subItemLimits = counts;
  }

  clearSubItemsLimits() {
    this.subItemLimits = undefined;
  }

  forgetWorkspace() {
    this.limits = undefined;
    this.availableFieldLimits = undefined;
    this.countedApplicationId = undefined;
    this.subItemLimits = undefined;
  }
}
