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
    // Loaded again with each sign-in: the same one must not read every record again.
    if (!isEqual(registry, this.fieldsRegistry)) this.fieldsRegistry = registry;
  }
}
