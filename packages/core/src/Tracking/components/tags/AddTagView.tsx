/*
 * Shows a text field above the list of the user's tags for one type, and writes each addition or
 * removal to the database at once. `type` keeps the input in a ref and in state, and `addTag`
 * takes it from the ref on submit, on blur and on close. The list is read from the database once,
 * when the view mounts; after that, `addTag` and `removeTag` keep it in step, but only if their
 * write succeeded.
 */
import {
  CustomTag,
  customTagName,
  getActiveCustomTagsForTrackingType,
  getDeletedCustomTagFromTagNameAndTrackingType,
  getNextOrderingNumber,
  localDatabase,
  mapCustomTagToRealmCustomTag,
} from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { TextInput } from '../../../UI/forms';
import { NavigationHeader } from '../../../UI/layouts';
import { useDatabaseWrite } from '../../../UI/saving';
import { CustomTagCell } from './CustomTagCell';

interface AddTagViewProps {
  trackingType: string;
  onClosePress: () => void;
}

/** Lets the user add and remove their own tags for a type. */
export function AddTagView({ trackingType, onClosePress }: AddTagViewProps) {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const write = useDatabaseWrite();
  const store = (tag: CustomTag) => write(() => localDatabase.create('CustomTag', mapCustomTagToRealmCustomTag(tag), 'all'));
  const [tagsArray, setTagsArray] = useState(() => getActiveCustomTagsForTrackingType(trackingType));
  const [isEditionMode, setEditionMode] = useState(false);
  const [text, setText] = useState('');
  const typed = useRef(''); // a ref, since blur and close may come before the next render, and must add the tag only once

  const type = (next: string) => {
    // The field shows what `customTagName` returns instead of the raw input, so the name on screen
    // is the one that gets compared and stored.
    typed.current = customTagName(next);
    setText(typed.current);
  };
  const addTag = () => {
    const name = typed.current;
    // Empties the input before the checks, so that a submit followed by a blur finds nothing to
    // add the second time. A blank or duplicate name therefore also disappears from the field.
    type('');
    if (!name.trim() || tagsArray.some((tag) => tag.name === name)) {
      return;
    }
    // If the user once deleted a tag of this name, the new tag takes over its `realmId` instead of
    // getting another identity.
    const deleted = getDeletedCustomTagFromTagNameAndTrackingType(name, trackingType);
    const tag = new CustomTag(name, trackingType, getNextOrderingNumber(trackingType), deleted?.realmId);
    if (store(tag)) {
      setTagsArray([...tagsArray, tag]);
      setEditionMode(false);
    }
  };
  const removeTag = (tag: CustomTag) => {
    // Marks the record as deleted but keeps it, which lets `addTag` find it again and lets entries
    // that still use the tag refer to it.
    if (write(() => localDatabase.create('CustomTag', { ...mapCustomTagToRealmCustomTag(tag), deleted: true }, 'all'))) {
      // Comparing objects is enough, because the cells receive their tags from this very array.
      setTagsArray(tagsArray.filter((other) => other !== tag));
    }
  };

  const white = { color: colors.white };
  return (
    <View style={[styles.screen, { backgroundColor: colors.white }]}>
      <NavigationHeader
        title={formatMessage({ id: 'addtracking.tags.customTags' })}
        leftButton={{
          text: formatMessage({ id: '_common.close' }),
          textStyle: white,
          // A name that was typed but not submitted is still added before the view closes.
          onLeftButtonPress: () => {
            addTag();
            onClosePress();
          },
        }}
        rightButton={{
          text: formatMessage({ id: isEditionMode ? '_common.done' : '_common.edit' }),
          textStyle: white,
          onRightButtonPress: () => {
            setEditionMode(!isEditionMode);
          },
        }}
      />
      <TextInput
        testID="tracking.add.tag.input"
        placeholder={formatMessage({ id: 'addtracking.tags.addACustomTag.Placeholder' })}
        returnKeyType="done"
        value={text}
        onChangeText={type}
        onSubmitEditing={addTag}
        onBlur={addTag}
        style={styles.field}
      />
      <ScrollView keyboardShouldPersistTaps="handled">
        {tagsArray.map((tag) => (
          <CustomTagCell
            key={tag.realmId}
            tag={tag}
            isEditionMode={isEditionMode}
            onDeleteButtonPress={() => {
              removeTag(tag);
            }}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 }, field: { margin: 16, marginBottom: 8 } });
