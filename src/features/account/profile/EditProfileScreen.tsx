import type { UnknownAction } from '@reduxjs/toolkit'
import { useEffect } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { useAppDispatch } from '@/core/state'
import { LoadingOverlay } from '@/ui/display/LoadingOverlay'
import { ListSpinner } from '@/ui/display/Spinner'
import { TryAgain } from '@/ui/display/TryAgain'
import { FormScreenFrame } from '@/ui/headers/FormScreenFrame'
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

export type ProfileFormProps = {
  data: FormData
  /** Sends the action that saves the entries. */
  onSave: (edit: UnknownAction) => void
  onLeave: () => void
}

/** The moves that may leave a first login's form: the end of the session, and the result of a save. */
const allowedMoves = ['RESET', 'REPLACE']

export function EditProfileScreen({ navigation, route }: ScreenProps<'EditProfile'>) {
  const { editNameOnly = false, cancelCallback } = route.params ?? {}
  const dispatch = useAppDispatch()
  const { data, isLoading, failureText, load } = useFormData()
  const [save, isSaving] = useProfileSave(navigation)
  useEffect(() => void dispatch(actionCreators.editUserProfileInitForm()), [dispatch])

  useEffect(() => {
    if (!editNameOnly) return
    return navigation.addListener('beforeRemove', event => {
      if (!allowedMoves.includes(event.data.action.type)) event.preventDefault()
    })
  }, [editNameOnly, navigation])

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
          {isLoading ? <ListSpinner /> : <TryAgain text={failureText} onRetry={load} />}
        </FormScreenFrame>
      )}
      <LoadingOverlay isVisible={isSaving} />
    </>
  )
}
