import { pageFrame } from './pageFrame.ts';

/** A web page for dashboards to show. */
export function openingHoursPage() {
  return pageFrame(
    'Opening Hours',
    `<main class="card"><h1>Northstar Studio is open</h1>
<p>Monday to Thursday<br>9:00 to 18:00</p><p>Friday<br>9:00 to 16:00</p></main>`,
  );
}
