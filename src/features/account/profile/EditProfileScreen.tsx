import type { UnknownAction } from '@reduxjs/toolkit'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { store, useAppDispatch, useAppSelector } from '@/core/state'
import { commonActions } from '@/features/settings/commonActions'
import { ListSpinner } from '@/ui/display/Spinner'
import { TryAgain } from '@/ui/display/TryAgain'
import { FormScreenFrame } from '@/ui/headers/FormScreenFrame'
import { LoadingOverlay } from '@/ui/overlays/LoadingOverlay'
import { colors } from '@/ui/theme'
import { CompletionForm } from './CompletionForm'
import { ContactForm } from './ContactForm'
import { actionCreators } from './editProfileActions'
import { type FormData, useFormData } from './useFormData'
import { useProfileSave } from './useProfileSave'

declare module '@/core/navigation' {
  interface RouteParams {
    EditProfile:
      | {
          /** The form of a first login, which can only be left by saving. */
          editNameOnly?: boolean
          /** Replaces going back. */
          cancelCallback?: () => void
        }
      | undefined
  }
}

type Navigation = ScreenProps<'EditProfile'>['navigation']

export type ProfileFormProps = {
  data: FormData
  onSave: (edit: Promise<UnknownAction>) => void
  onLeave: () => void
}

/** These actions may leave the form: they follow the end of the login, or a successful save. */
const waysOut = ['RESET', 'REPLACE']

/** Keeps a member in the form of a first login: the back key, links and messages can't leave it. */
function useFirstLoginLock(isLocked: boolean, navigation: Navigation) {
  const dispatch = useAppDispatch()
  useEffect(() => {
    if (!isLocked) return
    const unlock = navigation.addListener('beforeRemove', event => {
      if (!waysOut.includes(event.data.action.type)) event.preventDefault()
    })
    dispatch(commonActions.holdDeeplinks())
    return () => {
      unlock()
      dispatch(commonActions.requestHandleDeeplink())
    }
  }, [isLocked, navigation, dispatch])
}

export function EditProfileScreen({ navigation, route }: ScreenProps<'EditProfile'>) {
  const { editNameOnly = false, cancelCallback } = route.params ?? {}
  const dispatch = useAppDispatch()
  const { data, isLoading, failureText, load } = useFormData()
  const [save, isSaving] = useProfileSave(navigation)
  // A change from an earlier form may still be on its way, and this one would undo it.
  const isAnySaving = useAppSelector(state => state.editProfileInfo.isLoading)
  useEffect(() => {
    if (!store.getState().editProfileInfo.isLoading) {
      dispatch(actionCreators.editUserProfileInitForm())
    }
  }, [dispatch])

  useFirstLoginLock(editNameOnly, navigation)

  const leave = cancelCallback ?? (() => navigation.goBack())
  const Form = editNameOnly ? CompletionForm : ContactForm
  return (
    <>
      {data ? (
        <Form data={data} onSave={edit => void save(edit)} onLeave={leave} />
      ) : (
        <FormScreenFrame
          title={i18n.t('txt_edit_your_profile')}
          hideLeftButton={editNameOnly}
          onBackButtonPress={leave}
          hideBottomButton
        >
          <View style={styles.waiting}>
            {isLoading ? <ListSpinner /> : <TryAgain text={failureText} onRetry={load} />}
          </View>
        </FormScreenFrame>
      )}
      <LoadingOverlay isVisible={isSaving || isAnySaving} mayBeLeft />
    </>
  )
}

const styles = StyleSheet.create({
  waiting: { flex: 1, justifyContent: 'center', backgroundColor: colors.ground },
})
