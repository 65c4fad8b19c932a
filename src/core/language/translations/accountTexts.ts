import type { Translations } from './translation'

/** Login, registration, passwords, biometric login and the member's personal details. */
export const accountTexts = {
  txt_login: { en: 'LOGIN', tc: '登入', sc: '登录' },
  txt_login_more: { en: 'Login', tc: '登入', sc: '登录' },
  txt_login_now: { en: 'LOGIN NOW', tc: '立即登入', sc: '立即登录' },
  txt_relogin_msg: {
    en: 'Your login is expired, please login again.',
    tc: '您的登入已逾時，請重新登入。',
    sc: '您的登录已过期，请重新登录。',
  },
  txt_registered_mobile_number: {
    en: 'Registered Mobile Number',
    tc: '已登記的手機號碼',
    sc: '注册手机号码',
  },
  txt_password: { en: 'Password', tc: '密碼', sc: '密码' },
  txt_pwd_place_holder: {
    en: 'Please enter your password',
    tc: '請輸入您的密碼',
    sc: '请输入您的密码',
  },
  txt_pls_enter_your_password: {
    en: 'Please enter your member password',
    tc: '請輸入您的會員密碼',
    sc: '请输入您的会员密码',
  },
  txt_enter_password_empty: {
    en: 'Please fill in your password',
    tc: '請輸入您的密碼',
    sc: '请输入您的密码',
  },
  txt_wrong_password: { en: 'Wrong Password', tc: '密碼不正確', sc: '密码错误' },
  txt_phone_prefix_empty: {
    en: 'Phone prefix is empty.',
    tc: '請選擇電話區號。',
    sc: '请选择国家/地区代码。',
  },
  txt_enter_valid_number: {
    en: 'Please enter your registered mobile no.',
    tc: '請輸入已登記的手機號碼。',
    sc: '请输入注册时使用的手机号码。',
  },
  txt_phone_eight_digits: {
    en: 'Invalid mobile number. Please enter again.',
    tc: '手機號碼須為8位數字，請重新輸入。',
    sc: '手机号码应为8位数字，请重新输入。',
  },
  txt_phone_nine_digits: {
    en: 'Invalid mobile number. Please enter again.',
    tc: '手機號碼須為9位數字，請重新輸入。',
    sc: '手机号码应为9位数字，请重新输入。',
  },
  txt_phone_eleven_digits: {
    en: 'Invalid mobile number. Please enter again.',
    tc: '手機號碼須為11位數字，請重新輸入。',
    sc: '手机号码应为11位数字，请重新输入。',
  },
  txt_dont_have_account: { en: 'Need an account? ', tc: '還沒有帳戶？', sc: '还没有账户？' },
  txt_register_now: { en: 'Register Now', tc: '立即登記', sc: '立即注册' },
  txt_new_registration: { en: 'NEW REGISTRATION', tc: '新會員登記', sc: '新会员注册' },

  txt_forgot_password: { en: 'FORGOT PASSWORD', tc: '忘記密碼', sc: '忘记密码' },
  txt_forgot_password_qns: { en: 'Forgot Password?', tc: '忘記密碼？', sc: '忘记密码？' },
  txt_more_forgot_password: { en: 'Forgot Password', tc: '忘記密碼', sc: '忘记密码' },
  txt_fill_information: {
    en: 'Please fill in your information',
    tc: '請填寫您的資料',
    sc: '请填写您的信息',
  },
  txt_enter_registered_mobile: {
    en: 'Enter your registered mobile number',
    tc: '輸入已登記的手機號碼',
    sc: '输入注册时使用的手机号码',
  },
  txt_enter_registered_email: {
    en: 'Enter your registered email address',
    tc: '輸入已登記的電郵地址',
    sc: '输入注册时使用的邮箱',
  },
  txt_submitted: { en: 'SUBMITTED!', tc: '已提交！', sc: '已提交！' },
  txt_send_new_password_to_registered_email: {
    en: 'An email with your new password has been sent to your registered email address.',
    tc: '新密碼已發送至您登記的電郵地址。',
    sc: '新密码已发送至您的注册邮箱。',
  },

  txt_change_password: { en: 'CHANGE PASSWORD', tc: '更改密碼', sc: '修改密码' },
  txt_current_password: { en: 'Current Password', tc: '現有密碼', sc: '当前密码' },
  txt_new_password: { en: 'New Password', tc: '新密碼', sc: '新密码' },
  txt_re_type_new_password: { en: 'Confirm Password', tc: '確認密碼', sc: '确认密码' },
  txt_enter_current_password_confirm_changes: {
    en: 'For security reasons, please enter your current password to confirm your changes.',
    tc: '為保障帳戶安全，請輸入現有密碼以確認更改。',
    sc: '为保障账户安全，请输入当前密码以确认修改。',
  },
  txt_password_empty: {
    en: 'Please fill in your password',
    tc: '請輸入您的密碼',
    sc: '请输入您的密码',
  },
  txt_reenter_password: {
    en: 'Please re-enter your password.',
    tc: '請再次輸入您的密碼。',
    sc: '请再次输入您的密码。',
  },
  txt_new_password_mismatch: {
    en: 'The new passwords don’t match. Please enter again.',
    tc: '兩次輸入的新密碼不相符，請重新輸入。',
    sc: '两次输入的新密码不一致，请重新输入。',
  },
  txt_password_mismatch: {
    en: "The passwords don't match.Please enter again.",
    tc: '兩次輸入的密碼不相符，請重新輸入。',
    sc: '两次输入的密码不一致，请重新输入。',
  },
  txt_password_requirement_1: {
    en: 'Password must meet following requirements:',
    tc: '密碼必須符合以下要求：',
    sc: '密码必须符合以下要求：',
  },
  txt_password_requirement_2: {
    en: 'Between 8 and 12 characters',
    tc: '8至12個字元',
    sc: '8至12个字符',
  },
  txt_password_requirement_3: {
    en: 'At least 1 uppercase letter',
    tc: '最少1個大寫英文字母',
    sc: '至少1个大写字母',
  },
  txt_password_requirement_4: {
    en: 'At least 1 number (but not as the first character\nof the password)',
    tc: '最少1個數字（但不可為密碼的首個字元）',
    sc: '至少1个数字（但不能是密码的第一位）',
  },
  txt_confirmed: { en: 'Confirmed', tc: '已確認', sc: '已确认' },
  txt_your_password_updated: {
    en: 'Your password has been changed.',
    tc: '您的密碼已更改。',
    sc: '您的密码已修改。',
  },

  txt_biometric_authentication: {
    en: 'Biometric Authentication',
    tc: '生物認證',
    sc: '生物识别',
  },
  txt_face_id: { en: 'Face ID', tc: 'Face ID', sc: 'Face ID' },
  txt_touch_id: { en: 'Touch ID', tc: 'Touch ID', sc: 'Touch ID' },
  txt_fingerprint: { en: 'FingerPrint ID', tc: '指紋認證', sc: '指纹识别' },
  txt_biometric_desc: {
    en: 'Enable to proceed',
    tc: '請驗證身份以繼續',
    sc: '请验证身份以继续',
  },
  txt_enable_biometric: {
    en: 'Proceed with {{type}}',
    tc: '以「{{type}}」繼續',
    sc: '使用“{{type}}”继续',
  },
  txt_enable_biometric_permission: {
    en: 'Enable Biometric Authentication',
    tc: '啟用生物認證',
    sc: '开启生物识别',
  },
  txt_setting_biometric_authentication: {
    en: 'Enable Biometric Authentication',
    tc: '啟用生物認證',
    sc: '开启生物识别',
  },
  txt_turn_off_biometric_authentication: {
    en: 'Turn off “Biometric Authentication',
    tc: '關閉「生物認證」？',
    sc: '关闭“生物识别”？',
  },
  txt_login_biometric_fail: { en: 'Authentication Fail', tc: '認證失敗', sc: '验证失败' },
  txt_redeem_biometric_fail: {
    en: 'Your password is updated.\nEnter your new password to proceed.',
    tc: '您的密碼已更新。\n請輸入新密碼以繼續。',
    sc: '您的密码已更新。\n请输入新密码以继续。',
  },
  txt_biometric_page_title: {
    en: 'Enable the “Biometric Authentication” Function Now\nLogin and Redeem Rewards at Ease',
    tc: '立即啟用「生物認證」功能\n輕鬆登入及換領獎賞',
    sc: '立即开启“生物识别”功能\n轻松登录、兑换奖励',
  },
  // The screen handles taps on the link. Web views report them only if the address is a full one.
  txt_biometric_page_desc: {
    en: '<p><b>Biometric Authentication</b><br/>Log in and redeem rewards with your face or fingerprint instead of your password. By enabling it you accept the <a href="https://terms.example/">Terms and Conditions</a>.</p>',
    tc: '<p><b>生物認證</b><br/>以面容或指紋代替密碼，即可登入及換領獎賞。啟用此功能即表示您接受<a href="https://terms.example/">條款及細則</a>。</p>',
    sc: '<p><b>生物识别</b><br/>用面容或指纹代替密码，即可登录和兑换奖励。开启此功能即表示您接受<a href="https://terms.example/">条款与条件</a>。</p>',
  },
  txt_biometric_tnc_text: { en: 'Terms and Conditions', tc: '條款及細則', sc: '条款与条件' },

  txt_sso_desc1: {
    en: 'Please login The Vantor.\nYou will login "{{app_name}}" App afterwards.',
    tc: '請登入 The Vantor。\n其後將登入「{{app_name}}」應用程式。',
    sc: '请登录 The Vantor。\n随后将登录“{{app_name}}”应用。',
  },
  txt_sso_desc1_logged_in: {
    en: 'You are now logging in The Vantor. You will login "{{app_name}}" App afterwards.',
    tc: '您已登入 The Vantor，其後將登入「{{app_name}}」應用程式。',
    sc: '您已登录 The Vantor，随后将登录“{{app_name}}”应用。',
  },
  txt_sso_tnc_desc1: {
    en: 'Click the following button to link up The Vantor and agree with ',
    tc: '按下方按鈕，即表示本人同意連結 The Vantor、接受',
    sc: '点击下方按钮，即表示我同意关联 The Vantor、接受',
  },
  txt_sso_tnc_btn: { en: 'Terms and Conditions', tc: '條款及細則', sc: '条款与条件' },
  txt_sso_tnc_desc2: {
    en: ' and authorize "{{app_name}}" App to transfer and provide my personal data, including my surname, mobile phone number and email address (if any) to The Vantor by Qelo.',
    tc: '，並授權「{{app_name}}」應用程式將本人的個人資料，包括姓氏、手機號碼及電郵地址（如有），轉移及提供予 Qelo 旗下的 The Vantor。',
    sc: '，并授权“{{app_name}}”应用将本人的个人信息，包括姓氏、手机号码和邮箱（如有），传输并提供给 Qelo 旗下的 The Vantor。',
  },
  txt_sso_invalid_app_id: {
    en: 'Invalid App ID',
    tc: '應用程式編號無效',
    sc: '应用编号无效',
  },
  txt_sso_continue: { en: 'Confirm', tc: '確認', sc: '确认' },
  txt_sso_back: { en: 'Back', tc: '返回', sc: '返回' },
  txt_sso_new_registration: {
    en: 'Not The Vantor member yet?',
    tc: '還不是 The Vantor 會員？',
    sc: '还不是 The Vantor 会员？',
  },
  txt_sso_registration_now: { en: 'Register Now', tc: '立即登記', sc: '立即注册' },

  txt_edit_your_profile: {
    en: 'EDIT PERSONAL INFORMATION',
    tc: '更改個人資料',
    sc: '修改个人信息',
  },
  more_edit_profile: {
    en: 'Edit Personal Information',
    tc: '更改個人資料',
    sc: '修改个人信息',
  },
  txt_first_login_edit_profile_title: {
    en: 'Edit your name used for The Vantor membership registration?',
    tc: '要更改登記 The Vantor 會籍時所用的姓名嗎？',
    sc: '要修改注册 The Vantor 会员时使用的姓名吗？',
  },
  txt_first_login_edit_profile_skip: { en: 'Skip', tc: '略過', sc: '跳过' },
  txt_profile_title: { en: 'Title*', tc: '稱謂*', sc: '称谓*' },
  txt_name_eng: {
    en: 'English Name* (Same name as on your ID / Passport)',
    tc: '英文姓名*（須與身份證／護照相同）',
    sc: '英文姓名*（须与身份证件/护照一致）',
  },
  txt_name_chi: { en: 'Chinese Name', tc: '中文姓名', sc: '中文姓名' },
  txt_last_name: { en: 'Last Name*', tc: '姓氏*', sc: '姓*' },
  txt_first_name: { en: 'First Name*', tc: '名字*', sc: '名*' },
  txt_please_input_eng_name: {
    en: 'Please input your English name',
    tc: '請輸入您的英文姓名',
    sc: '请输入您的英文姓名',
  },
  txt_please_input_chinese_name: {
    en: 'Please input your Chinese name',
    tc: '請輸入您的中文姓名',
    sc: '请输入您的中文姓名',
  },
  txt_profile_age: { en: 'Age*', tc: '年齡*', sc: '年龄*' },
  txt_profile_error_age: { en: 'Please select age', tc: '請選擇年齡', sc: '请选择年龄' },
  txt_profile_birthMonth: { en: 'Birthday Month*', tc: '生日月份*', sc: '生日月份*' },
  txt_profile_error_birthMonth: {
    en: 'Please select birthday month',
    tc: '請選擇生日月份',
    sc: '请选择生日月份',
  },
  txt_email: { en: 'Email Address', tc: '電郵地址', sc: '邮箱' },
  txt_enter_email_address: {
    en: 'Please enter your registered email address.',
    tc: '請輸入已登記的電郵地址。',
    sc: '请输入注册时使用的邮箱。',
  },
  txt_enter_valid_address: {
    en: 'Please enter a valid email address',
    tc: '請輸入有效的電郵地址',
    sc: '请输入有效的邮箱',
  },
  txt_invalid_email_address: {
    en: 'Invalid email address. Please enter again.',
    tc: '電郵地址無效，請重新輸入。',
    sc: '邮箱无效，请重新输入。',
  },
  txt_invalid_email_address_format: {
    en: 'Invalid email address format',
    tc: '電郵地址格式不正確',
    sc: '邮箱格式不正确',
  },
  txt_residential_region: { en: 'Residential Region*', tc: '居住地區*', sc: '居住地区*' },
  txt_residential_subdistrict: { en: 'District*', tc: '分區*', sc: '区域*' },
  txt_please_select: { en: 'Please Select', tc: '請選擇', sc: '请选择' },
  txt_select_address: {
    en: 'Please select your residential region.',
    tc: '請選擇您的居住地區。',
    sc: '请选择您的居住地区。',
  },
  txt_select_address_na: { en: 'N/A', tc: '不適用', sc: '不适用' },
  txt_select_district: {
    en: 'Please select your district.',
    tc: '請選擇分區。',
    sc: '请选择您所在的区域。',
  },
  txt_select_city_title: { en: 'CITY', tc: '城市', sc: '城市' },
  txt_select_district_title: { en: 'DISTRICT', tc: '分區', sc: '区域' },
  txt_search_find_a_location: {
    en: 'Enter Location Name to Search',
    tc: '輸入地區名稱搜尋',
    sc: '输入地区名称搜索',
  },
  txt_your_profile_updated: {
    en: 'Your profile has been updated',
    tc: '您的個人資料已更新',
    sc: '您的个人信息已更新',
  },
} satisfies Translations
