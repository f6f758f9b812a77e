import { useLayoutEffect, useRef } from 'react';
import { Text, type TextProps } from 'react-native';

const LEAST = 0.6;

function fit(line: HTMLElement) {
  const words = document.createRange();
  words.selectNodeContents(line);
  line.style.fontSize = '';
  const usual = parseFloat(getComputedStyle(line).fontSize);
  // On a coarse screen letters are whole points wide, so that the first guess may still be too large.
  for (let size = usual, tries = 0; tries < 4; tries++) {
    const [place, needed] = [line, words].map((each) => each.getBoundingClientRect().width) as [number, number];
    if (needed <= place || size <= usual * LEAST) return;
    size = Math.max(usual * LEAST, (size * (place - 0.5)) / needed);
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
