/*
 * Adds the widgets of the team tab, which show fixed texts, clocks, a countdown and embedded pages
 * instead of records. Each is written out as a literal and handed to the dashboard builder, so the
 * order of the calls is the order on the page. Nothing is connected to a filter, and the returned
 * ids are not kept.
 */
import { PAGES_ORIGIN } from '../../dashboards/pageAddresses.ts';
import { paragraphs, titled } from '../../documents/richText.ts';
import type { DashboardBuilder } from './DashboardBuilder.ts';

/**
 * Each row is name, time zone id and offset, and the world clock below relies on that order. The
 * offsets are fixed texts for standard time, while the zone id identifies the region with its
 * daylight saving rules.
 */
const cities = [
  ['Portland', 'America/Los_Angeles', '-08:00'],
  ['London', 'Europe/London', '+00:00'],
  ['Berlin', 'Europe/Berlin', '+01:00'],
  ['Osaka', 'Asia/Tokyo', '+09:00'],
];

/**
 * Passed as the rest argument of add, where it overrides the default that shows a widget's name.
 * It suits widgets whose content speaks for itself, such as the hero and the banner.
 */
const untitled = { show_name: false };

/**
 * A piece of HTML that brings its own style element, so its look does not depend on styles from
 * elsewhere.
 */
const menu = `<style>body { font: 16px/1.5 system-ui, sans-serif } h2 { color: #673DB6 } li { margin: 8px 0 }</style>
<h2>Lunch on Friday</h2>
<ul><li>Pumpkin soup with ginger</li><li>Potato salad</li><li>Plum cake</li></ul>`;

/** Texts, clocks and pages: what a team shares besides its records. */
export function addTeamPage(dashboard: DashboardBuilder, tab: string) {
  // The last argument combines the hidden name with a null value, and both end up on the widget
  // itself, beside params. The two buttons differ by their action: the first carries a url to
  // open, the second a code entry.
  dashboard.add(
    tab,
    'hero-widget',
    'Hero',
    {
      action_buttons: {
        size: 'medium',
        alignment: 'left',
        items: [
          {
            label: 'Visit the website',
            background_color: '#0C41F3',
            action: 'link_to_external_url',
            icon: 'globe',
            text_color: 'light',
            url: 'https://www.northstar.example',
            open_in: 'new_tab',
          },
          {
            label: 'Tell me more',
            background_color: null,
            action: 'run_a_script',
            text_color: 'dark',
            code: '',
            open_in: 'click',
          },
        ],
      },
      general: {
        content: titled('Welcome to Northstar', 'A studio for things that people like to use.'),
        image: { type: 'link', fit: 'cover', url: null, height: 220 },
      },
      style: {
        background: { type: 'color', color: '#E7F0FE', fit: 'cover' },
        background_blur: { value: 0, isActive: false },
        color_overlay: { color: { color: null, format: 'hex' }, opacity: 50, isActive: false },
        layout: 'image_right',
        spacing: '50_50',
      },
      spacing: { paddings: { top: 's', right: 's', bottom: 's', left: 's' }, widget_width: 'fixed' },
    },
    { ...untitled, value: null },
  );
  // The index becomes sort_order, so Portland gets 0 and Osaka 3. Moving a row above moves its
  // clock.
  dashboard.add(tab, 'world-clock-widget', 'Our Offices', {
    cities: cities.map(([timezone_name, timezone_id, timezone_gmt], sort_order) => ({
      sort_order,
      timezone_gmt,
      timezone_id,
      timezone_name,
    })),
  });
  // Midnight at the start of the year after the current UTC year, written without a zone. During
  // 2030 this is '2031-01-01T00:00:00'.
  const newYear = `${new Date().getUTCFullYear() + 1}-01-01T00:00:00`;
  // The date and the time hold the same moment in two notations: target_date adds '.000Z' and so
  // is fixed to UTC, while target_time stays without a zone. Both come from one string, so they
  // cannot drift apart.
  dashboard.add(tab, 'countdown-widget', 'Until New Year', {
    countdown_color: '#883CD0',
    target_date: `${newYear}.000Z`,
    target_time: newYear,
    display_units: { seconds: true, minutes: true, hours: true, days: true, weeks: false, months: false },
    target_reached: { text: 'Happy New Year!', style: 'displaytext' },
  });
  dashboard.add(
    tab,
    'simple-banner-widget',
    'Banner',
    {
      action_buttons: { size: 'medium', alignment: 'center', items: [] },
      background: { type: 'color', color: '#3A86FF', fit: 'cover' },
      content: paragraphs('Summer party on the roof: bring a friend'),
      spacing: { padding: 's', widget_width: 'full_width' },
    },
    untitled,
  );
  dashboard.add(tab, 'text-block-widget', 'House Rules', {
    content: paragraphs('Be kind. Be on time.', 'Leave the kitchen as you would like to find it.'),
  });
  // The null value is set on the widget, while the address and the description stay in the params.
  dashboard.add(
    tab,
    'zoom-widget',
    'Monday Meeting',
    { url: 'https://meeting.northstar.example/monday', description: 'Every Monday at 9:30' },
    { value: null },
  );
  // The same object is stored as params and as value, so both start with the same content. The web
  // page below is handled in the same way.
  const lunch = { html_code: menu };
  dashboard.add(tab, 'custom-html-widget', 'In the Kitchen', lunch, { value: lunch });
  // The address is built from the shared origin, so it follows a change to that constant. The path
  // keeps its slash at the end.
  const page = { url: `${PAGES_ORIGIN}/opening-hours/` };
  dashboard.add(tab, 'webpage-widget', 'Opening Hours', page, { value: page });
  // The name is hidden here, while the label remains in the params as the divider's own text.
  dashboard.add(tab, 'divider-widget', 'Divider', { color: '#6A849B', label: 'Good to know' }, untitled);
  dashboard.add(tab, 'faq-widget', 'Questions and Answers', {
    layout: 'two_columns',
    display: 'accordion',
    items: [
      {
        question: 'Who can approve expenses?',
        answer: paragraphs('Everybody up to 100 dollars, Priya above that.'),
      },
      {
        question: 'Where are the templates?',
        answer: paragraphs('In the Marketing & Events solution, under Content Calendar.'),
      },
    ],
  });
}
