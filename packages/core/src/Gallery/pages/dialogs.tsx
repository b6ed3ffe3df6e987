/*
 * Gives each dialog, sheet, toast and overlay a page that starts with something to press. Most
 * pages wrap their component in Opener, whose render function receives the open flag and a close
 * callback; handing that callback to the component's own buttons lets it dismiss itself. Toasts,
 * the action sheet and the alert are opened by a call instead, so they use a plain button and no
 * open flag. The exported record maps page names to these components.
 */
import { BottomActionSheet } from '@kelvo/pralix';
import { alert } from '@kelvo/platform/alerts';
import { useRef, type ComponentType } from 'react';
import { View } from 'react-native';

import { TemplateButton } from '../../UI/buttons';
import { DeleteModal, InformationModal, Sheet } from '../../UI/modals';
import { LoadingOverlay, StatusOverlay } from '../../UI/overlays';
import { Text } from '../../UI/text';
import { useToast } from '../../UI/toasts';
import { Opener } from '../Opener';
import { picture } from '../picture';

/**
 * One flag picks both variants: true gives the question title and no image, false gives the
 * finished message with the picture. Both buttons and onDismiss share the same close callback, so
 * every way out given here ends in the same state.
 */
function Information({ destructive }: { destructive: boolean }) {
  return (
    <Opener>
      {(isOpen, close) => (
        <InformationModal
          isOpen={isOpen}
          destructive={destructive}
          imageSource={destructive ? undefined : picture}
          title={destructive ? 'Export abbrechen?' : 'Dein Export ist fertig'}
          body="Du findest die Datei [b]30 Tage[/b] lang in deinem Profil."
          onDismiss={close}
          buttons={[
            { text: 'Verstanden', onPress: close },
            { text: 'Später', style: 'outlined', onPress: close },
          ]}
        />
      )}
    </Opener>
  );
}

/**
 * Each button calls a different method of the one toast object. Error and warning also pass the
 * long message, which shows how a toast copes with a text of two sentences, while success passes a
 * title alone.
 */
function Toasts() {
  const toast = useToast();
  const message = 'Die Verbindung ist weg. Deine Einträge sind gespeichert und werden später übertragen.';
  return (
    <View style={{ gap: 16, marginTop: 80 }}>
      <TemplateButton title="Fehler" testID="gallery_open" onPress={() => toast.error({ title: 'Offline', message })} />
      <TemplateButton title="Warnung" onPress={() => toast.warning({ title: 'Offline', message })} />
      <TemplateButton title="Erfolg" onPress={() => toast.success({ title: 'Gespeichert' })} />
    </View>
  );
}

function ActionSheet() {
  // The sheet is driven through its ref and not through a prop. The ref is null until
  // BottomActionSheet has mounted, hence the optional call in the button. The cancel index counts
  // from zero, so 2 is the third option and must move along if options are added or removed.
  const sheet = useRef<{ openSheet(): void; closeSheet(): void }>(null);
  return (
    <>
      <TemplateButton title="Öffnen" testID="gallery_open" onPress={() => sheet.current?.openSheet()} />
      <BottomActionSheet ref={sheet} options={['Foto aufnehmen', 'Aus der Galerie', 'Abbrechen']} cancelButtonIndex={2} />
    </>
  );
}

/**
 * The alert is raised by a function call, so nothing has to be rendered for it beside the button.
 * Its two choices carry a style but no handler, so picking either one changes nothing on this
 * page.
 */
function Alert() {
  const ask = () => {
    alert('Eintrag löschen?', 'Das lässt sich nicht rückgängig machen.', [
      { text: 'Löschen', style: 'destructive' },
      { text: 'Abbrechen', style: 'cancel' },
    ]);
  };
  return <TemplateButton title="Öffnen" testID="gallery_open" onPress={ask} />;
}

export const dialogPages: Record<string, ComponentType> = {
  alert: Alert,
  toasts: Toasts,
  actionSheet: ActionSheet,
  // The sheet gets the same close callback twice, once as onClose for the sheet itself and once
  // for the button inside it.
  sheet: () => (
    <Opener>
      {(isOpen, close) => (
        <Sheet isOpen={isOpen} onClose={close} label="Filter">
          <View style={{ padding: 24, gap: 16 }}>
            <Text type="header4">Filter</Text>
            <Text>Zieh mich am Griff nach unten.</Text>
            <TemplateButton title="Fertig" onPress={close} />
          </View>
        </Sheet>
      )}
    </Opener>
  ),
  information: () => <Information destructive={false} />,
  warning: () => <Information destructive />,
  deleteAccount: () => <Opener>{(isOpen, close) => <DeleteModal isVisible={isOpen} onDismiss={close} onDelete={close} />}</Opener>,
  // Only the open flag is used here: the overlay is given no callback, and its progress stays at
  // 0.6 instead of advancing.
  loading: () => (
    <Opener>
      {(isOpen) => (
        <LoadingOverlay
          loading={isOpen}
          message="Lebensmittel werden geladen"
          description="Das dauert nur beim ersten Mal."
          progress={0.6}
        />
      )}
    </Opener>
  ),
  // With loading fixed at false, the open flag alone decides whether the success state shows. The
  // overlay calls back through onSuccess, which resets the flag so that the page can be opened
  // again.
  success: () => (
    <Opener>
      {(isOpen, close) => (
        <StatusOverlay loading={false} success={isOpen} successDelay={10_000} successMessage="Willkommen bei Kelvo" onSuccess={close} />
      )}
    </Opener>
  ),
  // The counterpart of the success page: the flag feeds error, and the call to action is what
  // closes it.
  failure: () => (
    <Opener>
      {(isOpen, close) => (
        <StatusOverlay
          loading={false}
          error={isOpen}
          errorMessage="Das hat nicht geklappt"
          errorDescription="Bitte prüfe deine Verbindung."
          onErrorCallToAction={close}
        />
      )}
    </Opener>
  ),
};
