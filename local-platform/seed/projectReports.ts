/*
 * Adds ready-made reports to the project, task and client tables, with one builder call for each.
 * A call names its table, the slugs of the fields to show and a `state` object of window settings,
 * which mostly comes from the viewSettings helpers. The slugs for projects and tasks are those
 * declared in projectTables.ts; they are plain strings here, so a field renamed there has to be
 * renamed here too. The function returns nothing: the builder receives the reports.
 */
import type { Application } from '../data/types.ts';
import type { SolutionBuilder } from './SolutionBuilder.ts';
import { calendarOf, filteredBy, groupedBy, highlighted, sortedBy } from './viewSettings.ts';

type Tables = {
  [name in 'projectTable' | 'taskTable' | 'clientTable']: Application;
};

/** A report of every view type for projects, tasks and clients. */
export function addProjectReports(
  builder: SolutionBuilder,
  { projectTable, taskTable, clientTable }: Tables,
) {
  // Shared by the first two project reports, so an edit here changes both.
  const main = [
    'title',
    'status',
    'priority',
    'client',
    'project_lead',
    'assigned_to',
    'due_date',
    'progress',
    'budget',
    'tags',
  ];
  const folder = builder.folder(projectTable, 'Planning', 1);
  // The helpers return objects with different top-level keys, here `sortWindow` and
  // `spotlightWindow`, so spreading them keeps both. Of two results with the same key only the
  // last would remain.
  builder.report(projectTable, 'All Projects', {
    fields: main,
    state: { ...sortedBy(['due_date']), ...highlighted('#F1273F', 'priority', 'is', 'urgent') },
  });
  builder.report(projectTable, 'By Status', {
    fields: main,
    state: { ...groupedBy('status'), ...sortedBy(['title']) },
  });
  builder.report(projectTable, 'Project Board', {
    view_mode: 'kanban',
    fields: ['title', 'client', 'project_lead', 'due_date', 'progress'],
    state: {
      stackByWindow: { columnFieldSlug: 'status', swimlaneFieldSlug: null, opened: false },
      cardSizeWindow: { size: 'm' },
    },
  });
  builder.report(projectTable, 'Portfolio', {
    view_mode: 'card',
    fields: ['title', 'client', 'tags', 'progress'],
    state: { coverWindow: 'files', cardSizeWindow: { size: 'm' } },
  });
  // Two date fields feed one calendar, each with its own background colour. The folder has to be
  // created first, because its id is passed here.
  builder.report(projectTable, 'Project Calendar', {
    view_mode: 'calendar',
    parent_folder: folder.id,
    fields: ['title', 'status', 'client'],
    state: calendarOf(['due_date', '#3A86FF'], ['phase', '#FF9210']),
  });
  builder.report(projectTable, 'Money', {
    parent_folder: folder.id,
    fields: ['title', 'client', 'budget', 'margin', 'profit', 'task_count', 'estimated', 'client_city'],
    state: sortedBy(['budget', 'desc']),
  });
  builder.report(taskTable, 'All Tasks', {
    fields: [
      'title',
      'project',
      'status',
      'priority',
      'assigned_to',
      'due_date',
      'estimate',
      'time_spent',
      'checklist',
      'is_blocked',
    ],
    state: sortedBy(['due_date']),
  });
  builder.report(taskTable, 'Task Board', {
    view_mode: 'kanban',
    fields: ['title', 'project', 'assigned_to', 'due_date', 'priority'],
    state: { stackByWindow: { columnFieldSlug: 'status', swimlaneFieldSlug: 'priority', opened: false } },
  });
  // The condition has no third element, so `filteredBy` stores null as its value. The grouping
  // keeps the order given: assignee, then status.
  builder.report(taskTable, 'Open Tasks by Person', {
    fields: ['title', 'project', 'status', 'due_date', 'deliverables'],
    state: {
      ...groupedBy('assigned_to', 'status'),
      ...filteredBy('and', ['status', 'is_not_completed']),
    },
  });
  builder.report(taskTable, 'Task Calendar', {
    view_mode: 'calendar',
    fields: ['title', 'assigned_to'],
    state: calendarOf(['due_date', '#3EAC40']),
  });
  builder.report(clientTable, 'All Clients', {
    fields: [
      'title',
      'contact',
      'email',
      'phone',
      'website',
      'industry',
      'services',
      'satisfaction',
      'projects',
      'total_budget',
      'open_website',
    ],
    state: sortedBy(['title']),
  });
  builder.report(clientTable, 'Client Map', {
    view_mode: 'map',
    fields: ['title', 'address', 'industry'],
    state: { locationByWindow: { selectedFieldSlug: 'address' } },
  });
  builder.report(clientTable, 'Brand Book', {
    fields: ['title', 'brand_colors', 'social', 'client_since', 'contract', 'address'],
    state: groupedBy('industry'),
  });
}
