/*
 * Describes a table, a field and a field's choices in one common shape: how each is read from the
 * platform, written to it, and held in the stores. A field has no place of its own: it is found by
 * its slug inside its application, and storing it means storing a copy of that application with
 * the field swapped.
 */
import { ApplicationService } from '@/api/ApplicationService';
import { FieldService } from '@/api/FieldService';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { isEqual } from '@/utils/lists';
import type { SharedThing } from './changeStored';
import { getStores } from './getStores';
import { storeApplication } from './storeApplication';

/** A table's name and the layout of its forms. */
export function sharedApplication({
  id,
  name,
}: Pick<ApplicationModel, 'id' | 'name'>): SharedThing<ApplicationModel> {
  return {
    key: `application ${id}`,
    name,
    pushedAs: 'application',
    read: () => ApplicationService.findApplication(id),
    async write(changed, stored) {
      // Only what differs is sent, name first. When that request fails, the layout is not sent.
      if (changed.name !== stored.name) await ApplicationService.editApplicationName(id, changed.name);
      if (!isEqual(changed.structure_layout, stored.structure_layout)) {
        await ApplicationService.changeStructureLayout(id, changed.structure_layout);
      }
    },
    getHeld: () => getStores().applicationListStore.applications.get(id),
    setHeld(application) {
      storeApplication(application);
      const { solution, name: shownName } = application;
      // The list of the solution's applications holds the name separately, so it is updated as
      // well.
      getStores().solutionApplicationListStore.updateApp(solution, { id, name: shownName });
    },
  };
}

/** A field of a table, with all its settings. */
export function sharedField(
  applicationId: string,
  { slug, label }: Pick<FieldModel, 'slug' | 'label'>,
): SharedThing<FieldModel> {
  // Looked up at each call, because storing a field replaces the application and a reference kept
  // from before would be outdated.
  const getApplication = () => getStores().applicationListStore.applications.get(applicationId);
  const findIn = (application: ApplicationModel | undefined) =>
    application?.structure.find((field) => field.slug === slug);
  return {
    key: `field ${slug} of application ${applicationId}`,
    name: label,
    pushedAs: 'field',
    read: async () => findIn(await ApplicationService.findApplication(applicationId)),
    write: (field) => FieldService.changeField(applicationId, field),
    getHeld: () => findIn(getApplication()),
    setHeld(field) {
      // Without a held application nothing is stored. A slug that is no longer in the structure
      // matches nothing, so a deleted field is not added again.
      const application = getApplication();
      if (!application) return;
      // Keep its position: a board without a saved column field uses the first suitable field.
      const structure = application.structure.map((held) => (held.slug === slug ? field : held));
      storeApplication({ ...application, structure });
    },
  };
}

/** A select or status field whose choices are changed outside of the field sheet. */
export function sharedChoices(applicationId: string, field: FieldModel): SharedThing<FieldModel> {
  return {
    ...sharedField(applicationId, field),
    // Must come after the spread, so that it replaces the write of sharedField.
    write: (changed) => ApplicationService.changeField(changed, applicationId),
  };
}
