import { useState } from 'react';
import { View } from 'react-native';
import { ChipRow } from '#/common/input/ChipRow';
import { FilmCard } from '#/screen/Films/shared/FilmCard';
import { useTheme } from '#/theme/theme';
import { Sample } from '../Sample';

const kinds = ['All', 'Nature', 'Drama', 'Comedy', 'Mystery', 'Family'].map((label) => ({ value: label, label }));
const films = [
  { title: 'The Long Coast', score: '7.8', tag: '4K' },
  { title: 'Three Lanterns', score: '', tag: 'Local' },
  { title: 'Low Tide' },
];

export default function Films() {
  const { size } = useTheme();
  const [kind, setKind] = useState('All');
  const [chosen, setChosen] = useState('Three Lanterns');
  return (
    <>
      <Sample name="ChipRow">
        <ChipRow name="Kind" options={kinds} chosen={kind} onPress={setKind} />
      </Sample>
      <Sample name="FilmCard, to choose from">
        <View role="radiogroup" style={{ flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: size(20) }}>
          {films.map((film) => (
            <FilmCard key={film.title} face={film} chosen={film.title === chosen} onPress={() => setChosen(film.title)} />
          ))}
        </View>
      </Sample>
    </>
  );
}
