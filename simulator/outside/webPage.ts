/** A plain page in the phone's theme. `body` is markup: it must hold nothing that came with a request. */
export const webPage = (title: string, body: string) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
  :root { color-scheme: light dark; font: 15px/1.55 system-ui, sans-serif; }
  body { max-width: 36em; margin: auto; padding: 12px 22px 40px; background: light-dark(#f6f7fb, #101010); color: light-dark(#333, #fff); }
  h2 { margin: 1.6em 0 0.3em; font-size: 1.07em; }
  p { margin: 0; color: light-dark(#60646e, #a6a8ae); }
  button { margin-top: 2em; padding: 12px 48px; border: 0; border-radius: 12px; font: inherit; font-weight: 600; color: #fff; background: #4ab9a1; }
</style>
<h1>${title}</h1>
${body}
</html>`;
