/*
 * Draws SVG pictures from a number and stores files for the other seed code. The drawing functions
 * only return text; storeFile turns such text, or any other, into a stored file and a reference to
 * it. No randomness is involved in the drawings, so the same arguments give the same picture.
 */
import { newFileHandle, newId } from '../data/ids.ts';
import type { PlatformData } from '../data/PlatformData.ts';
import type { FileValue } from '../data/types.ts';
import { kindOf } from '../files/fileKinds.ts';
import { fileSecurity } from '../files/fileSecurity.ts';

const skins = ['#f6d7c3', '#e8b998', '#c98d63', '#8d5a3b', '#5f3a24'];
const hairs = ['#2b2019', '#6b4423', '#c99b52', '#9a9a9a', '#7d2f1e', '#111317'];
const clothes = ['#3a86ff', '#3eac40', '#ff9210', '#883cd0', '#ec506e', '#17c4c4', '#50515b'];
const grounds = ['#e7f0fe', '#eef6ee', '#fff2dc', '#f2eafa', '#fbeaf1', '#ebf4f4'];

/** A generated portrait; the same number always gives the same face. */
export function portrait(number: number) {
  // For number 2 the skin is at (2 * 3 + 1) % 5 = 2 and the hair at (2 * 5 + 1) % 6 = 5. Each step
  // shares no factor with the length of its list, so consecutive numbers reach every colour; keep
  // that when adding colours.
  const pick = (colors: string[], step: number) => colors[(number * step + 1) % colors.length];
  const [skin, hair, cloth, ground] = [pick(skins, 3), pick(hairs, 5), pick(clothes, 1), pick(grounds, 1)];
  // Even numbers get long hair. It is drawn right after the background so that body and face cover
  // it.
  const long =
    number % 2 === 0 ? `<path d="M58 92c-8 40-2 62 2 78h80c4-16 10-38 2-78z" fill="${hair}"/>` : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200">
<rect width="200" height="200" fill="${ground}"/>${long}
<path d="M30 200c0-40 30-58 70-58s70 18 70 58z" fill="${cloth}"/>
<path d="M84 120h32v30a16 16 0 0 1-32 0z" fill="${skin}"/>
<ellipse cx="100" cy="94" rx="35" ry="41" fill="${skin}"/>
<path d="M62 92c-4-36 14-52 40-52s42 18 36 52c-6-16-14-24-30-26-18 8-38 8-46 26z" fill="${hair}"/>
<circle cx="87" cy="97" r="3.5" fill="#2b2019"/><circle cx="113" cy="97" r="3.5" fill="#2b2019"/>
<path d="M88 114q12 9 24 0" fill="none" stroke="#2b2019" stroke-width="3" stroke-linecap="round"/>
</svg>`;
}

/** A generated illustration, for covers and attachments. */
export function illustration(number: number, title: string) {
  // An offset of 3 in a list of 7 makes the two gradient colours differ for every number.
  const [from, to] = [clothes[number % clothes.length], clothes[(number + 3) % clothes.length]];
  // Removes the characters that would break the markup, since the title is placed in it unescaped.
  const words = title.replace(/[<&>]/g, '');
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 800 450">
<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>
<rect width="800" height="450" fill="url(#g)"/>
<circle cx="${120 + ((number * 97) % 560)}" cy="130" r="70" fill="#fff" opacity=".25"/>
<path d="M0 450V320q130-${60 + ((number * 31) % 90)} 270-20t270 0 260-30v180z" fill="#fff" opacity=".22"/>
<path d="M0 450v-70q200-70 400-10t400-20v100z" fill="#fff" opacity=".3"/>
<text x="48" y="236" font-family="sans-serif" font-size="40" font-weight="700" fill="#fff">${words}</text>
</svg>`;
}

/** Stores a text file and returns its reference for fields and profiles. */
export function storeFile(
  data: PlatformData,
  filename: string,
  content: string,
  mimetype = 'image/svg+xml',
): FileValue {
  // The handle joins the stored content to the reference, which has an id of its own.
  const handle = newFileHandle();
  const bytes = Buffer.from(content);
  // Counts the bytes of the UTF-8 text, not its characters or the longer base64 form that is
  // stored.
  const size = bytes.length;
  data.files.put({ id: handle, filename, mimetype, size, content: bytes.toString('base64') });
  return data.fileValues.put({
    id: newId(),
    handle,
    file_type: kindOf(mimetype),
    metadata: { container: 'local', filename, key: `local/${handle}`, mimetype, size },
    transform_options: { crop: { dim: null } },
    security: fileSecurity(),
  });
}
