import { makeAutoObservable, observable } from 'mobx';
import type { FieldsRegistry } from '@/model/fields/FieldsRegistryEntry';

/** What the platform says about each field type. */
export class FieldsRegistryStore {
  fieldsRegistry: FieldsRegistry = {};

  constructor() {
    makeAutoObservable(this, { fieldsRegistry: observable.ref }, { autoBind: true });
  }

  setFieldsRegistry(registry: FieldsRegistry) {
    this.fieldsRegistry = registry;
  }
}
