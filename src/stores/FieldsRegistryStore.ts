import { makeAutoObservable, observable } from 'mobx';
import type { FieldsRegistry } from '@/model/fields/FieldsRegistryEntry';
import { isEqual } from '@/utils/lists';

/** The platform's description of each field type. */
export class FieldsRegistryStore {
  fieldsRegistry: FieldsRegistry = {};

  constructor() {
    makeAutoObservable(this, { fieldsRegistry: observable.ref }, { autoBind: true });
  }

  setFieldsRegistry(registry: FieldsRegistry) {
    // It is loaded with each sign-in. A new object would recompute what depends on it, for every record.
    if (!isEqual(registry, this.fieldsRegistry)) this.fieldsRegistry = registry;
  }
}
