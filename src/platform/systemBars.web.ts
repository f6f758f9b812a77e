/** The colour of the browser's own bars. */
export function paintStatusBar(_scheme: 'dark' | 'light', pageColor: string) {
  const meta = document.querySelector('meta[name="theme-color"]') ?? document.head.appendChild(document.createElement('meta'));
  Object.assign(meta, { name: 'theme-color', content: pageColor });
}

/** Scroll bars, form fields, and what shows when the page is pulled past its end. The browser draws the whole app anew for it. */
export function paintWindow(scheme: 'dark' | 'light', pageColor: string) {
  Object.assign(document.documentElement.style, { colorScheme: scheme, backgroundColor: pageColor });
}

/** The browser has no part that isn't painted by the above. */
export function paintSystem(_theme: 'dark' | 'light' | 'unspecified') {}
