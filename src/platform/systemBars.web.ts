/** The browser's own bars, its scroll bars, and what shows when the page is pulled past its end. */
export function paintSystemBars(scheme: 'dark' | 'light', pageColor: string) {
  Object.assign(document.documentElement.style, { colorScheme: scheme, backgroundColor: pageColor });
  const meta = document.querySelector('meta[name="theme-color"]') ?? document.head.appendChild(document.createElement('meta'));
  Object.assign(meta, { name: 'theme-color', content: pageColor });
}
