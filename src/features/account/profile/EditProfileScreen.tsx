import type { UnknownAction } from '@reduxjs/toolkit'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { useAppDispatch } from '@/core/state'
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
          /** The form of a first login, which only a save leaves. */
          editNameOnly?: boolean
          /** Takes the place of going back. */
          cancelCallback?: () => void
        }
      | undefined
  }
}

type Navigation = ScreenProps<'EditProfile'>['navigation']

export type ProfileFormProps = {
  data: FormData
  /** Sends the action that saves the entries. */
  onSave: (edit: UnknownAction) => void
  onLeave: () => void
}

/** The end of the session, and the result of a save. */
const waysOut = ['RESET', 'REPLACE']

/** Keeps a member in the form of a first login: no back key leaves it, nor a link or a message. */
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
  useEffect(() => void dispatch(actionCreators.editUserProfileInitForm()), [dispatch])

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
      <LoadingOverlay isVisible={isSaving} mayBeLeft />
    </>
  )
}

const styles = StyleSheet.create({
  waiting: { flex: 1, justifyContent: 'center', backgroundColor: colors.ground },
})
