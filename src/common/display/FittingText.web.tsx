import { useLayoutEffect, useRef } from 'react';
import { Text, type TextProps } from 'react-native';

const LEAST = 0.6;

/** The same for the browser, which can't fit a text by itself. */
export function FittingText(props: TextProps) {
  const text = useRef<Text>(null);
  useLayoutEffect(() => {
    const line = text.current as unknown as HTMLElement;
    line.style.fontSize = '';
    const words = document.createRange();
    words.selectNodeContents(line);
    const [place, needed] = [line, words].map((each) => each.getBoundingClientRect().width) as [number, number];
    // Letters don't shrink quite evenly, so half a point stays free.
    const share = Math.max(LEAST, (place - 0.5) / needed);
    if (needed > place) line.style.fontSize = `${share * parseFloat(getComputedStyle(line).fontSize)}px`;
  });
  return <Text ref={text} numberOfLines={1} {...props} />;
}
