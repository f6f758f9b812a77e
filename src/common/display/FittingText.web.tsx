import { useLayoutEffect, useRef } from 'react';
import { Text, type TextProps } from 'react-native';

const LEAST = 0.6;

function fit(line: HTMLElement) {
  const words = document.createRange();
  words.selectNodeContents(line);
  line.style.fontSize = '';
  const style = getComputedStyle(line);
  const usual = parseFloat(style.fontSize);
  const frame = [style.paddingLeft, style.paddingRight, style.borderLeftWidth, style.borderRightWidth];
  const edges = frame.reduce((sum, width) => sum + parseFloat(width), 0);
  // On a coarse screen letters are whole points wide, so that the first guess may still be too large.
  for (let size = usual, tries = 0; tries < 4; tries++) {
    const available = line.getBoundingClientRect().width - edges;
    const needed = words.getBoundingClientRect().width;
    if (needed <= available || size <= usual * LEAST) return;
    size = Math.max(usual * LEAST, (size * (available - 0.5)) / needed);
    line.style.fontSize = `${size}px`;
  }
}

/** The same for the browser, which can't fit a text by itself. */
export function FittingText(props: TextProps) {
  const text = useRef<Text>(null);
  useLayoutEffect(() => fit(text.current as unknown as HTMLElement));
  // Its place may change without a new drawing.
  useLayoutEffect(() => {
    const line = text.current as unknown as HTMLElement;
    const observer = new ResizeObserver(() => fit(line));
    observer.observe(line.parentElement!);
    return () => observer.disconnect();
  }, []);
  return <Text ref={text} numberOfLines={1} {...props} />;
}
