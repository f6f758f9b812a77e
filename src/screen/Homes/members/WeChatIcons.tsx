import Svg, { Path } from 'react-native-svg';
import { useTheme } from '#/theme/theme';
import { colors } from '../colors';

const eye = (x: number, y: number, r: number) => `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;
const bubbles = [
  `M714 392A324 270 0 1 0 205 638l-32 100 114-58q56 16 124 14C370 520 520 382 714 392z${eye(288, 340, 42)}${eye(508, 340, 42)}`,
  `M845 800A268 222 0 1 0 780 834l88 48z${eye(600, 565, 34)}${eye(776, 565, 34)}`,
];

export function WeChatFriendIcon() {
  const { theme, size } = useTheme(colors);
  return (
    <Svg width={size(60)} height={size(60)} viewBox="0 0 1024 1024">
      {bubbles.map((outline) => (
        <Path key={outline} d={outline} fillRule="evenodd" fill={theme.wechatGreen} />
      ))}
    </Svg>
  );
}

const blades = [
  'momentsOrange',
  'momentsRed',
  'momentsViolet',
  'momentsBlue',
  'momentsSky',
  'momentsGreen',
  'momentsLime',
  'momentsYellow',
] as const;

export function WeChatMomentsIcon() {
  const { theme, size } = useTheme(colors);
  return (
    <Svg width={size(60)} height={size(60)} viewBox="0 0 1024 1024">
      {blades.map((color, index) => (
        <Path key={color} d="M356 114A428 428 0 0 1 656 109V414z" fill={theme[color]} transform={`rotate(${index * 45} 512 512)`} />
      ))}
    </Svg>
  );
}
