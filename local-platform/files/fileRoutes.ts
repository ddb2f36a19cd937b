/*
 * Stores uploads, delivers them, and keeps the references through which the app shares them. An
 * upload puts its content into data.files under a new handle; bulk_create then makes a file value
 * for that handle in data.fileValues, and get_url redirects from such a value to the content.
 * Storing and delivering depend on the policy and signature, which the app gets from
 * store_security.
 */
import { newFileHandle, newId } from '../data/ids.ts';
import type { FileValue, JsonObject } from '../data/types.ts';
import { HttpError, invalid, notFound } from '../server/HttpError.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import type { Router } from '../server/Router.ts';
import { kindOf } from './fileKinds.ts';
import { fileSecurity } from './fileSecurity.ts';

const MAX_SIZE = 12 * 1024 * 1024;

/**
 * Taken once at the start: these must equal what fileSecurity returns later to clients, or their
 * requests would be refused.
 */
const { policy, signature } = fileSecurity();
/** The part of a file's URL that permits to read it. */
const securityStep = `security=policy:${policy},signature:${signature}`;

/** The platform's references to stored files, as used in records and profiles. */
export function addSharedFileRoutes(router: Router) {
  router.get('shared-files/store_security/', (request) => request.user && fileSecurity());

  router.get('shared-files/:handle/', (request) => {
    const { handle } = request.params;
    return (request.user && request.data.fileValues.find((item) => item.handle === handle)) ?? notFound();
  });

  router.get('shared-files/:key/get_url/', (request) => {
    const { key } = request.params;
    // A client may name the file by its handle, by the id of the reference or by the key in its
    // metadata.
    const value = request.data.fileValues.find((item) =>
      [item.handle, item.id, item.metadata.key].includes(key),
    );
    if (!value) notFound();
    request.status = 302;
    // The security step is part of the address, because the delivering route looks for it in the
    // path and not in a header.
    request.replyHeaders.location = `/files/${securityStep}/${value.handle}`;
  });

  router.post('shared-files/bulk_create/', (request) => {
    if (!Array.isArray(request.body)) invalid('A list is expected.');
    const now = new Date().toISOString();
    return (request.body as JsonObject[]).map((file): FileValue => {
      // A missing handle is looked up as the text 'undefined' and is refused like an unknown one.
      const held = request.data.files.get(String(file.handle));
      if (!held) invalid({ handle: ['There is no such file.'] });
      // What the client sent is spread first, so the id, type, size and author set here win over
      // its values.
      return request.data.fileValues.put({
        ...file,
        id: newId(),
        handle: held.id,
        // Detect the type here: the app uploads every file as an image.
        file_type: kindOf(held.mimetype),
        metadata: { ...(file.metadata as JsonObject), mimetype: held.mimetype, size: held.size },
        transform_options: (file.transform_options ?? {}) as JsonObject,
        author: request.user.id,
        security: fileSecurity(),
        created_on: now,
        updated_on: now,
      });
    });
  });
}

/** The third-party file service: stores uploads and delivers files. Requested sizes and formats are ignored. */
export function addFileServiceRoutes(router: Router) {
  router.post('files/multipart/start/', (request) => {
    permitStoring(request.values);
    const filename = request.text('filename') || 'file';
    // No content has arrived yet, so this is the size that the client announces.
    if (Number(request.values.size) > MAX_SIZE) tooBig();
    return { uri: `/local/${encodeURIComponent(filename)}`, region: 'local', upload_id: newId() };
  });

  router.post('files/api/store/s3/', async (request) => {
    // The body is the file itself, so the policy and signature come in the query here.
    permitStoring(Object.fromEntries(request.query));
    const { filename, mimetype, bytes } = await uploadOf(request);
    // Measured after decoding, so the extra length of base64 text does not count towards the
    // limit.
    if (bytes.length > MAX_SIZE) tooBig();
    const handle = newFileHandle();
    const size = bytes.length;
    // The bytes are kept as base64 text, which the delivering route decodes again.
    request.data.files.put({ id: handle, filename, mimetype, size, content: bytes.toString('base64') });
    return {
      url: `${request.origin}/files/${handle}`,
      container: 'local',
      filename,
      key: `local/${handle}`,
      type: mimetype,
      size,
    };
  });

  router.get('files/*', (request) => {
    // The path is a list of steps that ends with the handle: 'resize=w:50,h:50/security=.../abc'
    // gives the handle 'abc'. It is decoded before it is split, so an encoded security step
    // matches too.
    const steps = decodeURIComponent(request.params.rest ?? '').split('/');
    if (!steps.includes(securityStep)) forbid();
    const file = request.data.files.get(steps.at(-1));
    if (!file) notFound();
    request.replyHeaders['content-type'] = file.mimetype;
    // The 31,536,000 seconds are 365 days. Such long caching works because an upload gets a new
    // handle instead of replacing earlier content.
    request.replyHeaders['cache-control'] = 'private, max-age=31536000, immutable';
    request.replyHeaders['x-content-type-options'] = 'nosniff';
    // Uploaded files are served from the app's own origin, so they must not run scripts. Browsers display PDF files
    // safely, and their viewer fails in a sandbox.
    if (file.mimetype !== 'application/pdf') {
      request.replyHeaders['content-security-policy'] =
        "sandbox; default-src 'none'; style-src 'unsafe-inline'";
    }
    return Buffer.from(file.content, 'base64');
  });
}

function permitStoring(sent: { policy?: unknown; signature?: unknown }) {
  // A missing value is undefined and differs from the expected text, so it is refused as well.
  if (sent.policy !== policy || sent.signature !== signature) forbid();
}

function forbid(): never {
  throw new HttpError(403, { error: 'the policy or signature is missing or wrong' });
}

async function uploadOf(request: PlatformRequest) {
  const { query, rawBody } = request;
  const contentType = request.header('content-type') ?? '';
  if (query.get('base64decode') === 'true') {
    const mimetype = query.get('mimetype') ?? 'application/octet-stream';
    // Cuts a data URL down to its content: 'data:image/png;base64,AAAA' becomes 'AAAA'. Text
    // without such a start stays as it is.
    const text = rawBody.toString().replace(/^data:[^,]*,/, '');
    // 'image/jpeg' gives 'jpg' and 'image/png' gives 'png'; a type without a slash gives 'bin'.
    const ending = mimetype.split('/')[1]?.replace('jpeg', 'jpg') ?? 'bin';
    return { filename: `picture.${ending}`, mimetype, bytes: Buffer.from(text, 'base64') };
  }
  // Response parses the multipart body; it needs the original content type, which holds the
  // boundary between the parts.
  const form = await new Response(new Uint8Array(rawBody), { headers: { 'content-type': contentType } })
    .formData()
    .catch(() => invalid({ error: 'A form with the part fileUpload is expected.' }));
  // The global `FormData` type is that of React Native, which has no methods for reading.
  const part = (form as unknown as Map<string, unknown>).get('fileUpload');
  if (!(part instanceof File)) invalid({ error: 'The part fileUpload is missing.' });
  // The last part of the path names the file: 'a/b/plan.pdf' gives 'plan.pdf'. Without a path, the
  // name of the uploaded part is used.
  const named = decodeURIComponent(query.get('path')?.split('/').at(-1) ?? '');
  return {
    filename: named || part.name,
    mimetype: part.type || 'application/octet-stream',
    bytes: Buffer.from(await part.arrayBuffer()),
  };
}

function tooBig(): never {
  throw new HttpError(403, { error: 'file is too big' });
}
