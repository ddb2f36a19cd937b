/** A complete HTML page in the platform's style, with a light and a dark theme. */
export function pageFrame(title: string, body: string, script = '') {
  return `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
  :root { color-scheme: light dark; font: 16px/1.5 Inter, -apple-system, Roboto, "Segoe UI", Arial, sans-serif; }
  body { margin: 0; background: light-dark(#fafafa, #202123); color: light-dark(#2d2d2d, #f3f3f4); }
  .card { max-width: 22rem; margin: 12vh auto; padding: 2rem; border-radius: 12px;
    background: light-dark(#fff, #2c2c2e); box-shadow: 0 1px 8px rgba(0, 0, 0, 0.12); }
  h1 { margin-top: 0; font-size: 1.25rem; }
  label { display: block; }
  input { box-sizing: border-box; width: 100%; height: 44px; margin: 4px 0 16px; padding: 0 12px;
    border: 1px solid #b4bdcc; border-radius: 8px; font: inherit; background: transparent; color: inherit; }
  button { width: 100%; height: 44px; margin-top: 8px; border: 0; border-radius: 22px; font: inherit;
    font-weight: 600; cursor: pointer; background: #3a86ff; color: #fff; }
  button.quiet { background: transparent; color: inherit; }
</style>
</head>
<body>
${body}
${script && `<script>${script}</script>`}
</body>
</html>`;
}
