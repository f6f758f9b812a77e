import { useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/common/button/Button';
import { useSubmitGuard } from '#/common/button/useSubmitGuard';
import { LabeledInput } from '#/common/input/LabeledInput';
import { PlainInput } from '#/common/input/PlainInput';
import { Card } from '#/common/list/Card';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { choose } from '#/common/overlay/choose';
import { pickPhoto } from '#/common/overlay/pickPhoto';
import { toast } from '#/common/overlay/toast';
import { PageBody } from '#/common/page/PageBody';
import { useCreation } from '#/core/loading/useCreation';
import { useLoad } from '#/core/loading/useLoad';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { useHeader } from '#/navigation/useHeader';
import { useUnsavedDraft } from '#/navigation/useUnsavedDraft';
import type { Choice, UploadedFile } from '#/service/shapes';
import { makeStyles, useTheme } from '#/theme/theme';
import type { Desk } from './desks';
import { PhotoGrid } from './PhotoGrid';
import { CONTENT_LIMIT, missingField, type SupportRequest } from './request';

/** `contactTel` stays undefined until the user types, and the proposed number shows instead. */
type Draft = { type?: Choice; content: string; contactTel?: string; photos: UploadedFile[] };

const emptyDraft: Draft = { content: '', photos: [] };

export function SupportForm({ desk }: { desk: Desk }) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const guarded = useSubmitGuard();
  const types = useLoad(() => desk.types());
  const defaults = useLoad(async (options) => desk.defaults?.({}, options), [], { retries: true });
  const [draft, setDraft] = useState(emptyDraft);
  useUnsavedDraft(draft);
  const [uploading, setUploading] = useState(0);
  const [sending, setSending] = useState(false);
  const create = useCreation(
    async (options) => {
      const { list = [] } = (await desk.list({}, options)) ?? {};
      return list.map((sent) => ({ id: `${sent.createTime} ${sent.content}`, name: sent.content }));
    },
    { loading: false },
  );
  useHeader({ onRight: () => goTo(desk.logRoute) });

  const { type, content, photos } = draft;
  const contactTel = draft.contactTel ?? defaults.data?.contactTel ?? '';
  const change = (part: Partial<Draft>) => setDraft((last) => ({ ...last, ...part }));

  async function chooseType() {
    const loaded = types.data ?? (await desk.types({}, { loading: true }).catch(() => undefined));
    if (!loaded) return;
    const options = (loaded.list ?? []).map((choice) => ({ label: choice.label, value: choice }));
    const chosen = await choose(t('problem_type'), options);
    if (chosen) change({ type: chosen });
  }

  async function addPhoto() {
    const photo = await pickPhoto();
    if (!photo) return;
    setUploading((count) => count + 1);
    await desk.upload({ imgData: photo.base64 }).then(keepPhoto, () => {});
    setUploading((count) => count - 1);
  }

  function keepPhoto({ fileUrl = '', filePath }: Partial<UploadedFile> = {}) {
    if (filePath) setDraft((last) => ({ ...last, photos: [...last.photos, { fileUrl, filePath }] }));
    else toast(t('upload_failed'), 'center');
  }

  function submit() {
    const request = { type: type?.value ?? '', content, contactTel, files: photos.map(({ filePath }) => filePath) };
    // A photo that is still on its way would be missing from the request.
    const objection = missingField(request) ?? (uploading > 0 ? 'operation_too_fast' : undefined);
    return objection ? toast(t(objection), 'center') : send(request);
  }

  async function send(request: SupportRequest) {
    setSending(true);
    if (await create({ ...request, name: request.content }, async (options) => desk.send(request, options))) startOver();
    setSending(false);
  }

  function startOver() {
    toast(t('combined_submit_successfully'), 'center');
    // What the user has added since the tap wasn't sent.
    setDraft((last) => (last === draft ? emptyDraft : last));
    defaults.reload();
  }

  const agent = defaults.data?.agentName || (defaults.loading ? undefined : t('XX公司'));
  return (
    <PageBody>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={[styles.page, { paddingBottom: bottom + size(40) }]}>
        <Card>
          <ListSettingItem title={t('problem_type')} value={type?.label ?? t('please_select')} onPress={chooseType} />
        </Card>
        <Card style={styles.description}>
          <Text style={styles.heading}>{t('problem_desc')}</Text>
          <PlainInput
            multiline
            aria-label={t('problem_desc')}
            placeholder={t('combined_please_enter_problem_description')}
            maxLength={CONTENT_LIMIT}
            value={content}
            style={styles.field}
            onChangeText={(text) => change({ content: text })}
          />
          <Text style={styles.counter}>{`${content.length}/${CONTENT_LIMIT}`}</Text>
          <PhotoGrid
            urls={photos.map(({ fileUrl }) => fileUrl)}
            edit={{ uploading, add: addPhoto, remove: (index) => change({ photos: photos.filter((_, each) => each !== index) }) }}
          />
        </Card>
        <Card>
          <LabeledInput
            label={t('contact_number')}
            placeholder={t('please_enter_phone_number')}
            keyboardType="numeric"
            value={contactTel}
            style={contactTel ? styles.phone : styles.phoneHint}
            onChangeText={(text) => change({ contactTel: text })}
          />
        </Card>
        {desk.defaults ? <Text style={styles.tip}>{agent && t('after_sale_tip', { context: agent })}</Text> : null}
        <Button label={t('submit')} dimmed={sending} style={styles.submit} onPress={() => guarded(submit)} />
      </ScrollView>
    </PageBody>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { width: '100%', maxWidth: size(750), alignSelf: 'center' },
  description: { paddingTop: size(30), paddingRight: size(30), paddingBottom: size(10) },
  heading: { fontSize: size(28), color: theme.listTextMain },
  field: {
    height: size(250),
    marginTop: size(20),
    padding: 0,
    outlineWidth: 0,
    outlineStyle: 'solid',
    textAlignVertical: 'top',
    fontSize: size(28),
    lineHeight: size(40),
    color: theme.inputText,
  },
  phone: { textAlign: 'right', fontSize: size(28) },
  phoneHint: { textAlign: 'right', fontSize: size(26) },
  counter: { textAlign: 'right', fontSize: size(24), fontVariant: ['tabular-nums'], color: theme.textInputLimitColor },
  tip: {
    minHeight: size(34),
    marginTop: size(30),
    marginHorizontal: size(58),
    textAlign: 'center',
    fontSize: size(24),
    lineHeight: size(34),
    color: theme.listTextSub,
  },
  submit: { marginTop: size(50) },
}));
