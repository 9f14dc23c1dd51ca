import type { Dispatch, Ref, SetStateAction } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAppNavigation } from '@/common/navigation/hooks';
import { type EnterpriseValidID, idOfType, withPhoto } from '@/ZarvikWallet/verification/model/enterprise';
import type { Placement } from '@/ZarvikWallet/verification/model/pictures';
import { Label } from '../FormPage';
import { IDTypeSelection } from '../IDTypeSelection';
import { PhotoBox } from '../PhotoBox';
import { useEnterpriseApplication } from './ContextEnterpriseApplication';

export function TakePhotoID({ refFor }: { refFor: (field: string) => Ref<View> }) {
  const { validID1, validID2, setValidID1, setValidID2 } = useEnterpriseApplication();
  return (
    <>
      <Label text="Valid Government ID (2)" />
      <ValidIDField id={validID1} setId={setValidID1} otherId={validID2} frameRef={refFor('validID1')} />
      <ValidIDField id={validID2} setId={setValidID2} otherId={validID1} frameRef={refFor('validID2')} />
    </>
  );
}

interface ValidIDProps {
  id: EnterpriseValidID;
  setId: Dispatch<SetStateAction<EnterpriseValidID>>;
}

function ValidIDField({
  id,
  setId,
  otherId,
  frameRef,
}: ValidIDProps & { otherId: EnterpriseValidID; frameRef: Ref<View> }) {
  return (
    <View ref={frameRef} style={styles.field}>
      <IDTypeSelection
        selectedValue={id.IDTypeDescription}
        errorMessage={id.IDTypeDescription ? '' : id.frontErrorMessage}
        excludedType={otherId.IDTypeDescription}
        onChoose={(type) => setId(idOfType(type))}
      />
      {id.IDType !== '' && <ValidIDPhotos id={id} setId={setId} />}
    </View>
  );
}

function ValidIDPhotos({ id, setId }: ValidIDProps) {
  const navigation = useAppNavigation();
  const width = useWindowDimensions().width * 0.45 - 10;
  const sides: Placement[] = id.isBackRequired === 1 ? ['front', 'back'] : ['front'];
  return (
    <View style={styles.photos}>
      {sides.map((placement) => (
        <PhotoBox
          key={placement}
          label={placement === 'front' ? 'Front of ID' : 'Back of ID'}
          uri={id[`${placement}Filename`]}
          size={{ width, height: width - 55 }}
          errorMessage={id[`${placement}ErrorMessage`]}
          onPress={() =>
            navigation.push('ZarvikWalletValidIDCamera', {
              placement,
              checkTimeout: id[`${placement}Filename`] !== '',
              setImage: (photo, side) => setId((previous) => withPhoto(previous, side, photo)),
            })
          }
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 12, paddingBottom: 16, borderBottomWidth: 1, borderBottomColor: '#EEEEEE' },
  photos: { flexDirection: 'row', justifyContent: 'space-evenly' },
});
